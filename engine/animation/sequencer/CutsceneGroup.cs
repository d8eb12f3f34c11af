namespace Engine.Animation;

/// <summary>
/// Contains the items below its object and lists the actors that they affect. A group without actors is for items that concern the whole cutscene.
/// </summary>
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

/// <summary>A part of a group whose items can be switched off together.</summary>
public sealed class CutsceneTrack : Component
{
    [Authored] public bool IsMuted;
}
