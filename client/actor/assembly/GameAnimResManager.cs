using Engine.Animation;

namespace Client.Actor;

/// <summary>The animation clips that all characters share, by name.</summary>
[Pending("actor/assembly")]
public sealed partial class GameAnimResManager : SingletonBase<GameAnimResManager>
{
    public void AddAnimationClip(string key, AnimationClip? animationClip) { }

    public AnimationClip? GetAnimationRes(string name) => null;
}
