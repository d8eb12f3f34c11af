namespace Client.Presentation;

/// <summary>
/// Whether an effect that was handed out is real, a fake that shows nothing because a limit or switch holds it back, or could not be loaded.
/// </summary>
public enum EFxStateType
{
    EFxState_Real = 0,
    EFxState_Fake = 1,
    EFxState_Failed = 2,
    EFxState_All = 3,
}
