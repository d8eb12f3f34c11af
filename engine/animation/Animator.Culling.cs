using Engine.Rendering;

namespace Engine.Animation;

// Saving work on what no camera sees.
public sealed partial class Animator
{
    // Models are put together from parts while they are shown.
    private const int FramesBetweenSearches = 16;

    private readonly List<Renderer> _renderers = [];
    private long _searchedIn = -FramesBetweenSearches;
    private bool _isSeen = true;

    // The first pose must stand before a camera can see the object.
    private bool _wasPosed;

    /// <summary>No camera sees the object, and its clips stand still until one does.</summary>
    public bool IsResting => !_isSeen && CullingMode == CullingMode.CullCompletely;

    /// <summary>Also while no camera sees the object: it may stand still from then on.</summary>
    public override void Evaluate(float seconds = 0)
    {
        _wasPosed = false;
        base.Evaluate(seconds);
    }

    /// <summary>Whether any camera saw a part of the object in the last frame. An object with nothing to see counts as seen.</summary>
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
