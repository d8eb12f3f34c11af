namespace Client.Entity;

/// <summary>The shape that a player has taken.</summary>
public enum EntityTransformationState
{
    None = 0,
    TransformationNpc = 1,
    TransformationMecha = 2,
}
