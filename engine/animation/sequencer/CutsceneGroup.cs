namespace Engine.Animation;

/// <summary>Gathers the items below its object and names the actors that they act on. Without actors it holds what concerns the whole cutscene.</summary>
public sealed class CutsceneGroup : Component
{
    [Authored] public List<SceneObject> Actors = [];

    internal List<SceneObject> LivingActors
    {
        get
        {
            Actors.RemoveAll(static a => !a.IsAlive());
            return Actors;
        }
    }
}

/// <summary>A row of items within a group, which can be left out as a whole.</summary>
public sealed class CutsceneTrack : Component
{
    [Authored] public bool IsMuted;
}
