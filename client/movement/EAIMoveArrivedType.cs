namespace Client.Movement;

/// <summary>What follows the arrival at the end of a path.</summary>
[Pending("movement")]
public enum EAIMoveArrivedType
{
    EType_Normal = 0,
    EType_Force2D = 1,
    EType_Force3D = 2,
}
