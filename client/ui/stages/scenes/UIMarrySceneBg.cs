/*
 * Looks up two stands by name when the stage is created and pairs them by index with two model
 * holders. AttachParentNode fills a pair, and the destroy methods release one holder or both.
 */
using Engine.Rendering;

namespace Client.UI;

/// <summary>The stage that shows a wedding couple: the local player in slot 0, the partner in slot 1.</summary>
public sealed class UIMarrySceneBg : Component, IStage
{
    public const int MAXNUM = 2;

    private readonly Transform?[] instance = new Transform?[MAXNUM];
    private readonly HeldModel[] entityObj = [new(), new()];

    public Camera? mainCamera { get; private set; }

    public HeldModel? Slot(int index) => entityObj.ElementAtOrDefault(index);

    /// <summary>
    /// A null model, an index other than 0 or 1, or a stand that wasn't found ends the call before
    /// Hold, so the stage doesn't take the model over.
    /// </summary>
    public void AttachParentNode(ActorInstance? acInstance, int index)
    {
        if (acInstance == null || instance.ElementAtOrDefault(index) is not { } stand)
            return;
        entityObj[index].Hold(acInstance);
        acInstance.trans.SetParent(stand, keepWorldPlace: true);
    }

    public void DestroyEntityObj() => Array.ForEach(entityObj, static held => held.Release());

    public void DestroyEntityObjByIndex(int index) => Slot(index)?.Release();

    protected override void OnCreated()
    {
        // Slots count from 0 but the names in the scene from 1: slot 0 stands on "instance1", slot
        // 1 on "instance2".
        for (int i = 0; i < MAXNUM; i++)
            instance[i] = Transform.FindDescendant($"instance{i + 1}");
        mainCamera = StagePlacing.FitToScreen(Transform.FindDescendant("Camera")?.GetComponent<Camera>());
    }
}
