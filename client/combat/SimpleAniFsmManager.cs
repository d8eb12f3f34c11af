namespace Client.Combat;

/// <summary>Plays short sequences of clips on a model that no entity drives.</summary>
[Pending("combat")]
public sealed partial class SimpleAniFsmManager
{
    public static SimpleAniFsmManager? Init(int id, CharacterInstance? instance, string? dbAniName) => null;

    public void PlayAni(string? name) { }

    public bool TryPlayAni(string? name) => false;

    public void OnUpdate() { }

    public void Clear() { }
}
