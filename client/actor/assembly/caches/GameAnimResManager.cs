using Engine.Animation;

namespace Client.Actor;

/// <summary>The clips that all models share, by name. Filled when their bundle has loaded.</summary>
public sealed class GameAnimResManager : SingletonBase<GameAnimResManager>
{
    private readonly Dictionary<string, AnimationClip> m_ActorResTemplates = [];

    /// <summary>The first clip of a name stays.</summary>
    public void AddAnimationClip(string? key, AnimationClip? animationClip)
    {
        if (!string.IsNullOrEmpty(key) && animationClip.IsAlive() && GetAnimationRes(key) == null)
            m_ActorResTemplates[key] = animationClip;
    }

    public AnimationClip? GetAnimationRes(string? key) => string.IsNullOrEmpty(key) ? null : m_ActorResTemplates.GetValueOrDefault(key).OrNull();

    /// <summary>Starts a player's clip of a name from its beginning; a player without one is given the shared clip.</summary>
    public bool PlayOn(ClipPlayer player, string? name)
    {
        if (string.IsNullOrEmpty(name))
            return false;
        if (!player.GetClip(name).IsAlive())
        {
            if (GetAnimationRes(name) is not { } shared)
                return false;
            player.AddClip(shared, name);
        }
        player.Stop();
        return player.Play(name);
    }
}
