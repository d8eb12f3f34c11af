using System.Collections;
using Engine.Rendering;

namespace Engine.Assets;

/// <summary>A scene that is being loaded. Several requests are processed one after the other.</summary>
public sealed class SceneRequest : IOperation
{
    private readonly string _name;
    private Routine? _routine;

    internal SceneRequest(string name) => _name = name;

    public bool IsDone { get; private set; }

    public float Progress { get; private set; }

    /// <summary>True when there is no such scene or the request was cancelled. The current scene then stays.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>Cancels a request that isn't done yet. Afterwards its bundles can be closed.</summary>
    public void Cancel()
    {
        if (IsDone)
            return;
        _routine?.Stop();
        HasFailed = IsDone = true;
    }

    internal Routine Start(Routine? after) => _routine = Routines.Start(Run(after));

    private IEnumerator Run(Routine? after)
    {
        yield return after;
        if (_name.Equals(Scenes.Empty, StringComparison.OrdinalIgnoreCase))
        {
            Finish([], new RenderSettings());
            yield break;
        }
        if (OpenBundles.FindScene(_name) is not { } scene)
        {
            Log.Error($"There is no scene \"{_name}\" in the open bundles");
            HasFailed = IsDone = true;
            yield break;
        }

        var builder = new TreeBuilder(scene.Tree, scene.Links!);
        try
        {
            yield return Build(builder, scene.Tree.Objects.Count);
            var settings = new RenderSettings();
            scene.Links!.Place = $"scene {_name}";
            AuthoredFields.Fill(settings, scene.Settings, scene.Links);
            scene.Links.Tree = null;
            Finish(builder.Roots, settings);
        }
        finally
        {
            // The loading was cancelled or has failed.
            if (!IsDone)
            {
                foreach (var root in builder.Roots)
                    root.DestroyNow();
                HasFailed = IsDone = true;
            }
        }
    }

    private IEnumerator Build(TreeBuilder builder, int count)
    {
        int steps = 0;
        var slice = new TimeSlice();
        foreach (var _ in builder.Build(asTemplate: false))
        {
            Progress = 0.95f * ++steps / (count * 2);
            if (!slice.IsOver)
                continue;
            yield return null;
            slice = new TimeSlice();
        }
    }

    private void Finish(List<SceneObject> roots, RenderSettings settings)
    {
        AssetWork.Finish();
        RenderSettings.Current = settings;
        Scenes.Replace(_name, roots);
        Progress = 1;
        IsDone = true;
    }
}
