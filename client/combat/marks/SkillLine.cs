/*
 * Draws one beam between two entities and tells how fast and which way it drags the local player.
 * Create reads the sheet row and runs the first OnUpdate; every OnUpdate finds both ends, picks
 * the effect for their distance and has Show stretch it between them. Two effects can be held at
 * once: m_Fx, which is in use, and m_WaitChangeFx, which is loading to replace it. To end a line,
 * call CheckDelayDestroy; if that returns true, keep calling UpdateAutoRemove until it returns
 * true as well.
 */
using System.Numerics;

namespace Client.Combat;

/// <summary>An effect stretched from one entity to another, which may also pull or push the local player. Its art is one unit long.</summary>
public sealed class SkillLine
{
    private const float TouchingDistance = 0.1f;

    private readonly CfgSkillLineSheet m_Sheet;
    private readonly int m_BeginEntityId;
    private readonly int m_EndEntityId;
    private readonly string m_InitFxName;
    private readonly EFxType m_FxType;
    private readonly int m_FxLayer;
    private readonly double m_CreateTime = Time.Now;
    private FxInstance? m_WaitChangeFx;
    private string m_FxName = "";
    private string m_WaitChangeFxName = "";
    private bool m_AutoRemove;
    private double m_RemoveTime;

    private SkillLine(int lineId, int srcEntityId, int beginEntityId, int endEntityId, CfgSkillLineSheet sheet)
    {
        // Layer and default effect are taken from the begin entity just once, so one that is
        // missing now leaves the line on NpcLayer for good.
        var begin = Fight.Entities.GetEntity(beginEntityId);
        (line_id, m_BeginEntityId, m_EndEntityId, m_Sheet) = (lineId, beginEntityId, endEntityId, sheet);
        m_FxType = FxTypeOf(sheet, srcEntityId);
        m_FxLayer = begin?.layerMask ?? LayerUtils.NpcLayer;
        m_InitFxName = sheet.element.Find(entry => entry.element == begin?.GetElementType())?.fx_Name ?? sheet.fx;
    }

    public int line_id { get; }

    public FxInstance? m_Fx { get; private set; }

    private bool DragsBegin => m_Sheet.begin_speed != 0 && Fight.Entities.IsUserEntity(m_BeginEntityId);

    private bool DragsEnd => m_Sheet.end_speed != 0 && Fight.Entities.IsUserEntity(m_EndEntityId);

    /// <summary>Null when the row is missing.</summary>
    public static SkillLine? Create(int lineId, int srcEntityId, int beginEntityId, int endEntityId, int sheetId)
    {
        if (Fight.Row<CfgSkillLineSheet>(sheetId) is not { } sheet)
            return null;

        var line = new SkillLine(lineId, srcEntityId, beginEntityId, endEntityId, sheet);
        line.OnUpdate();
        return line;
    }

    public int GetBeginEntityId() => m_BeginEntityId;

    public CfgSkillLineSheet GetSheet() => m_Sheet;

    public void OnUpdate()
    {
        bool isWhole = FindEnds(out var begin, out var end);
        if (isWhole)
            Show(GetFxResNameByDistance(Vector3.Distance(begin, end)), begin, end);
        // A line with a dead, unseen or missing end is hidden, not ended; it shows again once both
        // ends stand.
        m_Fx.OrNull()?.SetActive(isWhole);
    }

    /// <summary>The effect of the shortest band that still reaches that far.</summary>
    public string GetFxResNameByDistance(float distance)
    {
        // With bands of 5, 10 and 20, a distance of 7 picks the 10. A distance of 25 is beyond
        // them all and falls back to m_InitFxName, as does a band without an effect name.
        CfgLineDistanceFx? best = null;
        foreach (var band in m_Sheet.distance)
            if (band.distance >= distance && (best == null || band.distance < best.distance))
                best = band;
        return best is { fx_Name.Length: > 0 } ? best.fx_Name : m_InitFxName;
    }

    /// <summary>Ends the line. True when a closing effect still has to play.</summary>
    public bool CheckDelayDestroy()
    {
        // Must be set before the closing effect is requested, since Replace asks for a lasting
        // effect unless this is true.
        m_AutoRemove = m_Sheet.deleteDelay != 0 && m_Sheet.destroy_fx.Length > 0;
        m_RemoveTime = Time.Now + m_Sheet.deleteDelay * Fight.SecondsPerMillisecond;
        if (!m_AutoRemove)
            Destroy();
        return m_AutoRemove;
    }

    /// <summary>True when the closing effect is over.</summary>
    public bool UpdateAutoRemove()
    {
        // The delay runs from the removal, so time spent loading the closing effect counts against
        // it. Losing either end, or the effect in use, finishes the line early.
        if (m_AutoRemove && m_Fx.IsAlive() && Time.Now <= m_RemoveTime && FindEnds(out var begin, out var end))
        {
            Show(m_Sheet.destroy_fx, begin, end);
            return false;
        }

        Destroy();
        return true;
    }

    public void Destroy()
    {
        DropReplacement();
        GiveBack(m_Fx);
        m_Fx = null;
    }

    public bool IsDragUser() => DragsBegin || DragsEnd;

    /// <summary>Positive pulls, negative pushes.</summary>
    public float GetForceFieldSpeed() => DragsBegin ? m_Sheet.begin_speed : DragsEnd ? m_Sheet.end_speed : 0;

    /// <summary>From the local player to the other end.</summary>
    public Vector3 GetForceFieldDir()
    {
        if (!IsDragUser() || Fight.Entities.GetEntity(DragsBegin ? m_EndEntityId : m_BeginEntityId) is not { } other)
            return Vector3.Zero;

        var way = other.position - Fight.Entities.GetUserPosition();
        // The direction points at the other end even for a push, where the negative speed reverses
        // it. A pull stops within TouchingDistance; a push does not.
        return GetForceFieldSpeed() > 0 && way.Length() < TouchingDistance ? Vector3.Zero : way.Normalized();
    }

    private static EFxType FxTypeOf(CfgSkillLineSheet sheet, int srcEntityId)
    {
        if (sheet.fixed_type is > 0 and < (int)EFxType.EFx_Count)
            return (EFxType)sheet.fixed_type;

        var kind = srcEntityId > 0 ? EntityManager.GetFxTypeByEntity(Fight.Entities.GetEntity(srcEntityId), isSkill: true, isHit: false, srcEntityId: 0) : 0;
        return kind != 0 ? kind : EFxType.EFx_Static;
    }

    private static BaseEntity? Standing(int entityId)
        => Fight.Entities.GetEntity(entityId) is { IsVisible: true } entity && !entity.IsDead() ? entity : null;

    // The next user of the effect expects it switched on.
    private static void GiveBack(FxInstance? fx)
    {
        fx.OrNull()?.SetActive(true);
        FxManager.GetInstance().AddCache(fx);
    }

    private bool FindEnds(out Vector3 begin, out Vector3 end)
    {
        begin = end = default;
        if (Standing(m_BeginEntityId) is not { } from || Standing(m_EndEntityId) is not { } to)
            return false;

        begin = from.m_EntityDisplay.GetBonePositionWithOffSet(m_Sheet.begin_bone, m_Sheet.begin_height);
        end = to.m_EntityDisplay.GetBonePositionWithOffSet(m_Sheet.end_bone, m_Sheet.end_height);
        // The line grows out of its begin: with a born_time of 0.5 and an age of 0.2 it reaches
        // 40% of the way. A born_time of 0 skips the division. OnUpdate measures the shortened
        // line, so the band can change while it grows.
        float age = (float)(Time.Now - m_CreateTime);
        if (age < m_Sheet.born_time)
            end = Vector3.Lerp(begin, end, age / m_Sheet.born_time);
        return true;
    }

    private void Show(string fxName, Vector3 begin, Vector3 end)
    {
        // A pending effect of another name has to go first, or Replace would adopt it under the
        // new name.
        if (m_WaitChangeFxName != fxName)
            DropReplacement();
        if (!m_Fx.IsAlive() || m_FxName != fxName)
            Replace(fxName);
        if (!m_Fx.IsAlive())
            return;

        // Ends 6 apart put the effect 3 from each, with a Z scale of 6; LookAt then lays that axis
        // along the line.
        m_Fx.SetPostion((begin + end) / 2);
        m_Fx.SetLocalScale(new Vector3(1, 1, Vector3.Distance(begin, end)));
        m_Fx.rootTrans.LookAt(end);
    }

    /// <summary>The old effect stays until the new one has loaded.</summary>
    private void Replace(string fxName)
    {
        // Show comes here on each update while the effect loads, so the pending instance is reused
        // instead of requested again.
        m_WaitChangeFx = m_WaitChangeFx.OrNull() ?? FxManager.GetInstance().GetFxInstance(fxName, m_FxType, m_FxLayer, lasts: !m_AutoRemove);
        m_WaitChangeFxName = fxName;
        // Without a living old effect there is nothing to keep on screen, so the new one is taken
        // even before it has loaded.
        if (m_WaitChangeFx == null || (m_Fx.IsAlive() && !m_WaitChangeFx.isLoaded))
            return;

        GiveBack(m_Fx);
        (m_Fx, m_FxName, m_WaitChangeFx) = (m_WaitChangeFx, fxName, null);
        m_Fx.Play();
    }

    private void DropReplacement()
    {
        GiveBack(m_WaitChangeFx);
        m_WaitChangeFx = null;
    }
}
