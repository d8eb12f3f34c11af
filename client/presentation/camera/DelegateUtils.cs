namespace Client.Presentation;

/// <summary>Fills the callbacks of classes that know nothing of the game.</summary>
[Pending("presentation")]
public static partial class DelegateUtils
{
    public static void InitAllDevelopDelegates() { }

    public static void ReturnLogin() { }
}
