namespace Client.Actor;

/// <summary>The layers of the shared controllers, from the lowest up. Only players have the action layer.</summary>
public enum EAnimationLayerType
{
    EAnimationLayer_Base = 0,
    EAnimationLayer_Hit = 1,
    EAnimationLayer_Action = 2,
    EAnimationLayer_Mouth = 3,
}
