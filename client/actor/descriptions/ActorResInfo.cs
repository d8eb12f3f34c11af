namespace Client.Actor;

/// <summary>Says what a model is made of. Owners fill one from the configuration and hand it to <see cref="ActorManager"/>.</summary>
public class ActorResInfo
{
    /// <summary>Clips are loaded by name and played by <see cref="BrevanControl"/>; otherwise the model's own controller plays its states.</summary>
    public bool dynamicAnimation { get; set; } = true;

    public bool closeCastShadows { get; set; }

    /// <summary>The clips that are loaded with the model. The first one plays until another is asked for.</summary>
    public List<string>? actorAnimationList { get; set; }

    /// <summary>Empty for the built-in controller.</summary>
    public string actorController { get; set; } = "";

    /// <summary>The folder of the model's clips.</summary>
    public string actorAnimator { get; set; } = "";

    public virtual EAssembleType GetAssembleType() => EAssembleType.EAssemble_None;
}
