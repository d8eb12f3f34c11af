global using Client.Core;
global using Client.Resource;
global using Engine;
global using Solen.Common;
global using Solen.Common.ClientEvent;
global using Solen.Common.Config;
global using Solen.Common.Resource;
global using Solen.Common.Utility;
