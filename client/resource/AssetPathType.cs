namespace Client.Resource;

/// <summary>The kind of path that a request gave. It is kept with the resource, but makes no difference to the loading.</summary>
public enum AssetPathType
{
    Type_Default = 0,
    Type_StreamingAssets = 1,
    Type_StreamingAssetsBundle = 2,
    Type_Local = 3,
    Type_LocalBundle = 4,
    Type_RunAssets = 5,
    Type_LocalNoWWW = 6,
}
