/*
 * Puts effects, facial expressions and lip movement on the models of a talk. Face and lips go to
 * Speaker; a request that comes before its resources are complete is held in the m_Wait fields,
 * and OnModelLoaded passes it through the same public method again. Effects are attached at once
 * and their runtime ids kept by effect set, so that a set can be taken off as a whole.
 */
namespace Client.Cinema;

// Effects, face and lips of the speaker. While its model loads the newest request of each kind is kept, and done when the model is there.
public sealed partial class DialogManager
{
    // By effect set, the runtime ids of its effects.
    private readonly Dictionary<int, List<int>> m_CurNpcAttachList = [], m_CurUserAttachList = [];
    private string m_FaceExpressionKey = "";
    /// <summary>
    /// Null means that no expression waits; the two fields below count only while this is set.
    /// </summary>
    private int? m_WaitFaceExpressionId;
    private float m_WaitFaceExpressionTime;
    private bool m_WaitFaceExpressionMouth;
    private long? m_WaitLipSyceAudio;
    /// <summary>
    /// The newest voice. If 7 starts and then 8, the end of 7 leaves the mouth to 8.
    /// </summary>
    private long m_LipSyncAudio;

    /// <summary>
    /// An actorInstance that is no CharacterInstance is passed over too, and EntityModel speaks.
    /// </summary>
    private CharacterInstance? Speaker => actorInstance as CharacterInstance ?? EntityModel;

    public void AddDialogUserAfx(int fxId) => AddAfx(m_CurUserAttachList, fxId, EntityModel);

    public void RemoveDialogUserAfx(int fxId) => RemoveAfx(m_CurUserAttachList, fxId);

    public void AddDialogNpcAfx(int fxId) => AddAfx(m_CurNpcAttachList, fxId, actorInstance);

    public void RemoveDialogNpcAfx(int fxId) => RemoveAfx(m_CurNpcAttachList, fxId);

    public void SetFaceExpression(int id, bool ignoreMouth, float time)
    {
        if (Speaker is not { } speaker)
            return;
        if (speaker.IsLoadActorResComplete())
            speaker.SetFaceExpression(id, m_FaceExpressionKey, ignoreMouth, time);
        else
            (m_WaitFaceExpressionId, m_WaitFaceExpressionMouth, m_WaitFaceExpressionTime) = (id, ignoreMouth, time);
    }

    /// <param name="audioId">The play id of a sound that is playing.</param>
    public void OnLipSyncStart(long audioId)
    {
        m_LipSyncAudio = audioId;
        if (Speaker is not { } speaker)
            return;
        if (!speaker.IsLoadActorResComplete())
            m_WaitLipSyceAudio = audioId;
        else if (speaker.GetHeadSkinMeshRender() is { } head)
            ZkLipSync.Execute(SoundManager.GetInstance().GetAudioSource(audioId), head);
    }

    /// <summary>Shuts the speaker's mouth, unless another voice moves it by now.</summary>
    public void OnLipSyncEnd(long audioId)
    {
        if (audioId == m_LipSyncAudio)
            ZkLipSync.Reset();
    }

    private void OnModelLoaded(bool succeeded)
    {
        if (!succeeded)
            return;
        // Both requests are taken out before they are repeated, since each method stores its
        // request again if the model is still incomplete. After a failed load they stay for the
        // next model.
        var (voice, expression) = (m_WaitLipSyceAudio, m_WaitFaceExpressionId);
        (m_WaitLipSyceAudio, m_WaitFaceExpressionId) = (null, null);
        if (voice != null)
            OnLipSyncStart(voice.Value);
        if (expression != null)
            SetFaceExpression(expression.Value, m_WaitFaceExpressionMouth, m_WaitFaceExpressionTime);
    }

    private static List<int>? Attach(int fxId, ActorInstance model)
        => AttachedFxManager.GetInstance().AddFxByAnimationID4ActorByID(fxId, model, layer: LayerUtils.DialogLayer);

    private static void AddAfx(Dictionary<int, List<int>> attached, int fxId, ActorInstance? model)
    {
        // A set that is already on isn't attached twice, so one removal is enough however often it
        // was added. A null result isn't recorded, and the set can be tried again.
        if (fxId > 0 && model != null && !attached.ContainsKey(fxId) && Attach(fxId, model) is { } runtimeIds)
            attached[fxId] = runtimeIds;
    }

    private static void RemoveAfx(Dictionary<int, List<int>> attached, int fxId)
    {
        // The entry goes first, which makes a second removal of the same set do nothing.
        if (!attached.Remove(fxId, out var runtimeIds))
            return;
        foreach (int runtimeId in runtimeIds)
            AttachedFxManager.GetInstance().DestoryAttachedFxEx(runtimeId, removeImmediately: true);
    }
}
