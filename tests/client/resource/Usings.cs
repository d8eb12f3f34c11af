global using Client.Resource;
global using Solen.Common.Resource;
