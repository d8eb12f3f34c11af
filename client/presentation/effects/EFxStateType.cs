namespace Client.Presentation;

/// <summary>
/// Whether an effect is really shown, is a fake that shows nothing because of a limit or a switch, or couldn't be loaded.
/// </summary>
public enum EFxStateType
{
    EFxState_Real = 0,
    EFxState_Fake = 1,
    EFxState_Failed = 2,
    EFxState_All = 3,
}
