namespace Client.Resource;

/// <summary>The kinds of parts that models are put together from.</summary>
public enum EActorResType
{
    EActorRes_Invalid = 0,
    EActorRes_Bone = 1,
    EActorRes_Mesh = 2,
    EActorRes_Animation = 3,
    EActorRes_Prefab = 4,
    EActorRes_Controller = 5,
    EActorRes_Material = 6,
    EActorRes_FaceTexture = 7,
}
