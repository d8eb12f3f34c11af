namespace Client.Movement;

/// <summary>How the distance to the goal of a path is measured.</summary>
public enum EAIMoveArrivedType
{
    /// <summary>Through space in flight, over the ground on foot.</summary>
    EType_Normal = 0,
    EType_Force2D = 1,
    EType_Force3D = 2,
}
