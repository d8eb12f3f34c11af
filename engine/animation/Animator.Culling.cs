using Engine.Rendering;

namespace Engine.Animation;

// Saves work for objects that no camera sees.
public sealed partial class Animator
{
    // The renderers are searched again after this many frames, because models can get new parts while they are shown.
    private const int FramesBetweenSearches = 16;

    private readonly List<Renderer> _renderers = [];
    private long _searchedIn = -FramesBetweenSearches;
    private bool _isSeen = true;

    // False until the first pose has been set. That must happen even while no camera sees the object.
    private bool _wasPosed;

    /// <summary>True when the animation is stopped because no camera sees the object.</summary>
    public bool IsResting => !_isSeen && CullingMode == CullingMode.CullCompletely;

    /// <summary>Also works while no camera sees the object. Afterwards it may be stopped again.</summary>
    public override void Evaluate(float seconds = 0)
    {
        _wasPosed = false;
        base.Evaluate(seconds);
    }

    /// <summary>True when a camera saw a part of the object in the last frame. Objects without renderers count as visible.</summary>
    private bool IsInView()
    {
        if (Time.Frame - _searchedIn >= FramesBetweenSearches)
        {
            _searchedIn = Time.Frame;
            _renderers.Clear();
            Owner.GetComponentsInChildren(_renderers);
        }

        bool hasAny = false;
        foreach (var renderer in _renderers)
        {
            if (renderer.IsAlive() && renderer.IsVisible)
                return true;
            hasAny |= renderer.IsAlive();
        }
        return !hasAny;
    }
}
