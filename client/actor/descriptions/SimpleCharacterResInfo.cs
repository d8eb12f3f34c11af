namespace Client.Actor;

/// <summary>Describes an animated model that is one template.</summary>
public class SimpleCharacterResInfo : ActorResInfo
{
    public SimpleCharacterResInfo(string? actorPrefab, string? actorAnimator = "", string? controllerName = "")
        => ChangeSimpleCharacterResInfo(actorPrefab, actorAnimator, controllerName);

    public string actorPrefab { get; set; } = "";

    public bool addCache { get; set; } = true;

    public override EAssembleType GetAssembleType() => EAssembleType.EAssemble_SimpleCharacter;

    /// <param name="actorAnimator">Empty: the clips lie in a folder of the template's name.</param>
    public void ChangeSimpleCharacterResInfo(string? actorPrefab, string? actorAnimator, string? controllerName)
    {
        this.actorPrefab = actorPrefab ?? "";
        this.actorAnimator = string.IsNullOrEmpty(actorAnimator) ? this.actorPrefab : actorAnimator;
        actorController = controllerName ?? "";
    }
}
