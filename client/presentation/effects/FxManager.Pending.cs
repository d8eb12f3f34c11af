/*
 * Lets callers invoke ClearAllFx on the manager; the call changes no state.
 */
namespace Client.Presentation;

public sealed partial class FxManager
{
    [Pending("presentation/effects")] public void ClearAllFx() { }
}
