namespace Client.Actor;

/// <summary>The layers above the body's.</summary>
public enum EExtraLayerType
{
    EExtraLayer_None = 0,
    EExtraLayer_Mouth = 1,
    EExtraLayer_Count = 2,
}
