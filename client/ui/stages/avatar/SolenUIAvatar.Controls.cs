/*
 * Changes the model that a panel already shows: its rotation, animation, effects, colours and bone
 * scales. Rotation comes from dragging or from a timed turn, which SetAvatarRotate starts and
 * OnUpdate advances each frame; both store the result in m_Quaternion, so that it can be applied
 * again to a model that loads later. Most methods do nothing while the model they need is missing,
 * but PlayAnim keeps the name of a clip that the model couldn't play.
 */
using System.Numerics;
using Engine.UI;
using PBProto;

namespace Client.UI;

// How the shown model turns, moves and is coloured.
public sealed partial class SolenUIAvatar
{
    /// <summary>
    /// The effects of the last AddAfxIDNotClear call only. Effects from earlier calls are no longer
    /// listed here, so AddAfxID doesn't remove them.
    /// </summary>
    private List<int>? m_AttachAfxRuntimeIDs;
    private bool m_StaRotate;
    private double m_StartTime, m_EndTime;
    private Vector3 m_From, m_To;

    /// <summary>The model that is turned. With a mount this is the mount, and its rider turns with it.</summary>
    private ActorInstance? Turned => m_MountInstance.Model ?? actorInstance;

    public void OnDragAvatarObj(PointerEvent? eventData)
    {
        if (!m_CanRotate || eventData == null || Turned is not { } model)
            return;
        // The minus makes the model follow the pointer: a drag of 10 to the right changes the yaw
        // by -10 degrees.
        m_Quaternion = model.trans.LocalRotation *= Rotations.FromEuler(0, -eventData.Delta.X, 0);
        // Ends a timed turn, which would otherwise overwrite the dragged rotation in the next
        // update.
        m_StaRotate = false;
    }

    /// <summary>This only has an effect if the panel's template allows dragging.</summary>
    public void SetRotate(bool value) => m_CanRotate = value;

    /// <summary>Turns the model to a yaw within some seconds of real time. It doesn't take the shorter way round.</summary>
    public void SetAvatarRotate(float angle, float time)
    {
        // The angles are interpolated as plain numbers, so a turn from 350 to 10 passes 180
        // halfway. The target has no pitch or roll, so a tilted model is also set upright.
        if (!m_CanRotate || Turned is not { } model)
            return;
        (m_From, m_To) = (model.trans.LocalEulerAngles, new Vector3(0, angle, 0));
        (m_StartTime, m_EndTime, m_StaRotate) = (Time.UnscaledNow, Time.UnscaledNow + time, true);
    }

    public void ResetAvatarRotate(float time) => SetAvatarRotate(angle: 0, time);

    /// <summary>
    /// Unlike SetAvatarRotate, this also works while m_CanRotate is false, and the model itself
    /// does the easing.
    /// </summary>
    public void SetAngleYRotation(int value, int time) => Turned?.SetSlerpRotation(Rotations.FromEuler(0, value, 0), time);

    public void SetRootAngleYRotation(int value, int time) => Turned?.SetRootSlerpRotation(Rotations.FromEuler(0, value, 0), time);

    /// <summary>If the clip can't be played yet, it is played when the model has loaded.</summary>
    public bool PlayAnim(string? animName)
    {
        if (actorInstance is not { } model)
            return false;
        bool plays = model.PlayAnimation(animName);
        // A clip that plays also clears the name of an older one still waiting, which would
        // otherwise start after loading.
        m_PlayAnim = plays ? null : animName;
        return plays;
    }

    public bool IsPlaying(string? anim) => actorInstance?.IsAnimationPlaying(anim, loopTimes: 1) == true;

    public void ShowAnim(int aniId) => StartMachine(m_ActorInstance, aniId);

    public void ClearSimpleAniFsm() => actorInstance?.ClearSimpleAniFsm();

    public void ShowVizovaAnim(int animFsmID, string? animName)
    {
        if (animFsmID > 0)
            actorInstance?.InitVizovaSimpleAniFsm(animFsmID, animName);
    }

    public void SetAniFsm(int fsmID, int wingFsmID)
    {
        // An id of 0 or less leaves that model's machine alone, so (5, 0) starts only the body's.
        StartMachine(m_ActorInstance, fsmID);
        StartMachine(m_WingInstance, wingFsmID);
    }

    public void SetMountAniFsm(int mountFsmID) => StartMachine(m_MountInstance, mountFsmID);

    public void SetFabaoAvatarAniFsm(int fsmID) => StartMachine(m_QiBaoInstance, fsmID);

    /// <summary>Replaces the effect that was added last.</summary>
    public void AddAfxID(int afxID)
    {
        if (afxID == 0)
            return;
        ShowModels.RemoveEffects(m_AttachAfxRuntimeIDs);
        AddAfxIDNotClear(afxID);
    }

    public void AddAfxIDNotClear(int afxID)
    {
        if (afxID != 0)
            m_AttachAfxRuntimeIDs = ShowModels.AddEffect(actorInstance, afxID, Layer, playAudio: true);
    }

    public void AddWingAvatarAfxID(int afxID) => ShowModels.AddEffect(m_WingInstance.Model, afxID, Layer, playAudio: true);

    public void SetAlpha(float alpha)
    {
        m_CurAlpha = Math.Clamp(alpha, 0, 1);
        Picture?.Color = Picture.Color with { A = m_CurAlpha };
        // A model hidden by alpha is switched on again only by the first value above 0.
        if (!m_IsHiddenByAlpha || m_CurAlpha == 0)
            return;
        m_IsHiddenByAlpha = false;
        actorInstance?.Owner.SetActive(true);
    }

    public void SetGray(bool state)
    {
        // Both materials must exist, otherwise the picture keeps the one it has.
        if (material != null && material_gray != null)
            Picture?.Material = state ? material_gray : material;
    }

    /// <summary>Sets the type by its name or number. It takes effect when the camera is set the next time.</summary>
    public void SetCameraType(string? cameraTypeStr)
    {
        // TryParse accepts any number that fits, even "7", so IsDefined has to reject the
        // undefined ones. "1" gives Orthographic, while "orthographic" fails because case matters.
        // On failure the old type stays.
        if (Enum.TryParse(cameraTypeStr, out ECameraType type) && Enum.IsDefined(type))
            m_CameraType = type;
        else
            Log.Info($"SetCameraType: \"{cameraTypeStr}\" is no camera type.");
    }

    public string getCameraType() => m_CameraType.ToString();

    public void SetInstanceElementMatColor(int elementType, int part, Color color)
        => actorInstance?.SetElementMatColorByPart((EActorElementType)elementType, part, color);

    public void SetInstanceElementMatColorByList(List<PBToLuaAvatarColor> fashionColors)
    {
        // Elements and parts numbered 0 are skipped.
        foreach (var element in fashionColors.Where(static element => element.pos_type != 0))
            foreach (var part in element.part_color.Where(static part => part.part != 0))
                SetInstanceElementMatColor((int)element.pos_type, part.part, ShowModels.Tint(part.r, part.g, part.b));
    }

    public void SetAvatarPartBoneScale(int partIndex, float partScale) => m_ActorInstance.Character?.SetPartBoneScale(partIndex, partScale);

    public void SetAvatarPartBoneScaleByList(List<PBFigureData> figureDataList)
        => figureDataList.ForEach(part => SetAvatarPartBoneScale(part.part_index, part.part_scale));

    public void ChangeActorInstanceMaterial(string? matName) => m_Material.Change(matName);

    public void ClearActorInstanceMaterial(bool destroy) => m_Material.Clear(destroy);

    protected override void OnUpdate()
    {
        // Runs before the return below, because the window's size can change while nothing turns.
        FitToScreen();
        if (!m_StaRotate || Turned is not { } model)
            return;
        // The flag is updated first, so the last step uses exactly 1 and ends on the target. This
        // also avoids dividing by zero when the turn's time is 0. A turn from second 10 to 12 is
        // at 0.5 in second 11.
        m_StaRotate = Time.UnscaledNow < m_EndTime;
        float done = m_StaRotate ? (float)((Time.UnscaledNow - m_StartTime) / (m_EndTime - m_StartTime)) : 1;
        m_Quaternion = model.trans.LocalRotation = Rotations.FromEuler(Vector3.Lerp(m_From, m_To, done));
    }

    private static void StartMachine(HeldModel place, int fsmID)
    {
        if (fsmID > 0)
            place.Model?.InitSimpleAniFsm(fsmID);
    }
}
