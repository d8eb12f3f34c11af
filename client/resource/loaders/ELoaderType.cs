/*
 * Kinds of loader, whose values index LoaderFactory's pools; ELoader_Count only sizes that array.
 */
namespace Client.Resource;

public enum ELoaderType
{
    ELoader_Resource = 0,
    ELoader_Bundle = 1,
    ELoader_Count = 2,
}
