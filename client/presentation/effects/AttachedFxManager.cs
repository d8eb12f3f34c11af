/*
 * Takes requests to remove an effect by its id, without acting on them.
 */
namespace Client.Presentation;

/// <summary>Effects on models.</summary>
[Pending("presentation/effects")]
public sealed partial class AttachedFxManager : Singleton<AttachedFxManager>
{
    public void DestoryAttachedFx(int id, float delay) { }
}
