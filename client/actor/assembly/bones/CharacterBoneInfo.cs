using System.Numerics;

namespace Client.Actor;

/// <summary>The bones of a model that are asked for by number. Slot 0 is where parts are attached; another one anchors the name plate.</summary>
public sealed class CharacterBoneInfo : Component
{
    private const int SlotCount = 50;

    /// <summary>The slot of the name plate's anchor. While it is above 0, every character gets a <see cref="CharacterBoneInfo"/>.</summary>
    public static int s_AutoCreateBone1 = 22;

    /// <summary>The height of a model that has no anchor.</summary>
    public static float s_DefaultHeight = 2;

    [Authored] public Transform?[] m_CommonBoneTrans = [];

    private Transform[]? m_AllBoneTrans;
    private string m_CurAniName = "";
    private Vector3? m_UIHeadBoneDefaultPos;

    public Transform trans => Transform;

    public void RunTimeInitBone()
    {
        if (m_CommonBoneTrans.Length == 0)
            m_CommonBoneTrans = new Transform?[SlotCount];
    }

    public Transform? GetBoneTrans(int index) => (uint)index < m_CommonBoneTrans.Length ? m_CommonBoneTrans[index].OrNull() : null;

    /// <summary>Everything that was below the object when this was first asked.</summary>
    public Transform[] GetAllBones() => m_AllBoneTrans ??= [.. Owner.GetComponentsInChildren<Transform>(includeInactive: true)];

    /// <summary>Places the anchor of the name plate, once for each change of the clip.</summary>
    /// <param name="confSet">Whether to use the given place. Otherwise the anchor goes back to its authored one.</param>
    public void ChangeUIHeadPoint(string aniName, Vector3 pos, float figureScale, bool confSet)
    {
        if (aniName == m_CurAniName || GetBoneTrans(s_AutoCreateBone1) is not { } anchor)
            return;
        m_UIHeadBoneDefaultPos ??= anchor.LocalPosition;
        m_CurAniName = aniName;
        anchor.LocalPosition = (confSet ? pos : m_UIHeadBoneDefaultPos.Value) * new Vector3(1, figureScale, 1);
    }

    /// <summary>Puts the anchor back to its authored place, for the model's next user.</summary>
    public void RestoreUIHeadPoint()
    {
        m_CurAniName = "";
        if (m_UIHeadBoneDefaultPos is { } authored)
            GetBoneTrans(s_AutoCreateBone1)?.LocalPosition = authored;
    }
}
