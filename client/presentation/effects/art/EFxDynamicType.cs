namespace Client.Presentation;

/// <summary>To what a dynamic part of an effect can be adjusted.</summary>
public enum EFxDynamicType
{
    EFxDynamic_Speed = 0,
    EFxDynamic_Radius = 1,
    EFxDynamic_Glide = 2,
}
