namespace Client.Resource;

/// <summary>What kind of path a request gave. Kept with the resource; loading doesn't look at it.</summary>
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
