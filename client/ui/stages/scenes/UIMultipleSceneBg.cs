using System.Numerics;
using Engine.Rendering;
using Engine.Scripting;

namespace Client.UI;

/// <summary>A stage for several models, each in a numbered slot. Every object below the stage whose name contains "instance" is a slot.</summary>
public sealed class UIMultipleSceneBg : UISceneBase
{
    private readonly List<Stand> m_Stands = [];

    /// <summary>The original places of the slots and the camera.</summary>
    private readonly List<(Transform Node, Vector3 Position, Quaternion Rotation)> m_Places = [];

    /// <summary>The slot that got a model last.</summary>
    private int m_CurIndex = -1;

    public Camera? mainCamera { get; private set; }

    public override HeldModel? Slot(int index) => At(index)?.Held;

    public override void OnStart()
    {
        foreach (var below in Owner.GetComponentsInChildren<Transform>(includeInactive: true))
            if (below != Transform && below.Name.Contains("instance"))
                m_Stands.Add(new Stand(below, new HeldModel(), new PlayAfxData()));
        mainCamera = StagePlacing.FitToScreen(Transform.FindDescendant("Camera")?.GetComponent<Camera>());
        foreach (var node in m_Stands.Select(static stand => stand.Node).Append(mainCamera?.Transform).OfType<Transform>())
            m_Places.Add((node, node.LocalPosition, node.LocalRotation));
        mDirectors.ForEach(static director => director.OrNull()?.Owner.SetActive(false));
        SetAllGameObjActive(false);
    }

    /// <summary>
    /// Moves slots and camera back to their original places. Called before a panel uses the stage, since the last panel may have moved them.
    /// </summary>
    public void PutBack()
    {
        foreach (var (node, position, rotation) in m_Places)
            (node.LocalPosition, node.LocalRotation) = (position, rotation);
    }

    public override void AttachParentNodeByIndex(ActorInstance? acInstance, int index)
    {
        if (acInstance == null || At(index) is not { } stand)
            return;
        stand.Held.Hold(acInstance);
        acInstance.trans.SetParent(stand.Node, keepWorldPlace: true);
        m_CurIndex = index;

        // The model's own collider lies in front of the slot's collider and receives every tap, so it passes the tap on to the slot.
        ModelClick.Get(acInstance.Owner).onClick.Add(() => stand.Node.GetComponent<ModelClick>()?.onClick.Send());
    }

    public override void DestroyEntityObj()
    {
        for (int index = 0; index < m_Stands.Count; index++)
            DestroyEntityObjByIndex(index);
    }

    public override void DestroyEntityObjByIndex(int index)
    {
        Slot(index)?.Release();
        At(index)?.Effects.Forget();
    }

    /// <summary>Moves the slot that got a model last.</summary>
    public override void SetInstancePos(CfgUISceneCameraInfo? cameraParams)
    {
        if (mainCamera != null && cameraParams?.multiple.FindLast(entry => entry.index == m_CurIndex) is { } place)
            StagePlacing.Put(At(m_CurIndex)?.Node, place.InstancePos, place.InstanceRot);
    }

    public void SetSceneInstanceParam(int index, float x, float y, float z, float euler_x, float euler_y, float euler_z, float scale)
    {
        StagePlacing.Put(At(index)?.Node, new Vector3(x, y, z), new Vector3(euler_x, euler_y, euler_z));
        GetEntityInstanceByIndex(index)?.SetScale(scale);
    }

    public void SetMultiCameraParam(float x, float y, float z, float euler_x, float euler_y, float euler_z)
        => StagePlacing.Put(mainCamera?.Transform, new Vector3(x, y, z), new Vector3(euler_x, euler_y, euler_z));

    public Vector3 GetGameObjectScreenPosByIndex(int index)
        => At(index) is { } stand && mainCamera != null ? mainCamera.WorldToScreen(stand.Node.Position) : default;

    public void SetMultiInstanceRotate(int index, bool active)
    {
        var model = GetEntityInstanceByIndex(index);
        if (model?.GetComponent<ModelRotate>() is { } turning)
            turning.Enabled = active;
        else if (model != null && active)
        {
            ShowModels.MakeTurnable(model);
            ShowModels.SetPersonBound(model);
        }
    }

    public void AddFxByAnimationID4ActorByID(int index, int fxID, bool play_audio)
        => At(index)?.Effects.Add(GetEntityInstanceByIndex(index), fxID, play_audio);

    public void RemoveFxByRuntimeIDByID(int index, int fxID) => At(index)?.Effects.Remove(fxID);

    public void SetMultiInstancePartBoneScale(int index, int partIndex, float partScale) => Slot(index)?.Character?.SetPartBoneScale(partIndex, partScale);

    public void PlayInstanceAnimByIndex(int index, string? anim) => GetEntityInstanceByIndex(index)?.PlayAnimation(anim);

    public void PlayInstanceSimpleAnimByIndex(int index, string? anim) => GetEntityInstanceByIndex(index)?.PlaySimpleAni(anim);

    public void ShowInstanceAnimByIndex(int index, int animFsmID) => GetEntityInstanceByIndex(index)?.InitSimpleAniFsm(animFsmID);

    public void ClearInstanceSimpleAniFsmByIndex(int index) => GetEntityInstanceByIndex(index)?.ClearSimpleAniFsm();

    public void ShowInstanceVizovaAnimByIndex(int index, int animFsmID, string? animName)
        => GetEntityInstanceByIndex(index)?.InitVizovaSimpleAniFsm(animFsmID, animName);

    public void PlayInstanceDieEffectByIndex(int index, float elapsedTime, float delay, float duration, bool reverse)
        => GetEntityInstanceByIndex(index)?.PlayDieEffect(elapsedTime, delay, duration, reverse);

    /// <summary>Calls the script function when the slot is tapped: the model in it or a collider on the slot's own object.</summary>
    public override void AddEventListenerByIndex(int index, ScriptFunction? function)
    {
        if (At(index) is { } stand)
            ModelClick.Get(stand.Node.Owner).onClick.Add(() => function?.Call().With(index).Run());
    }

    public override void RemoveEventListener(int index) => At(index)?.Node.GetComponent<ModelClick>()?.onClick.RemoveAll();

    private Stand? At(int index) => m_Stands.ElementAtOrDefault(index);

    private sealed record Stand(Transform Node, HeldModel Held, PlayAfxData Effects);
}
