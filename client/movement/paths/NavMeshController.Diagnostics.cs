using System.Numerics;
using Engine.Rendering;

namespace Client.Movement;

// Texts and a line in the scene for those who look for faults.
public sealed partial class NavMeshController
{
    private const string NoOwnerText = "Entity Is Null !!!";
    private const float DebugLineWidth = 0.05f;

    public static bool IsShowDebugPath;

    /// <summary>Why and where the local player's last path was stopped.</summary>
    private static string m_UserStopParam = "";

    private LineRenderer? m_LineRender;

    public string DebugStr()
        => mEntity == null
            ? NoOwnerText
            : $"path state:{mState}, {Places(mEntity)}, next pos:{Text(mNextPos)}, next dir:{Text(mNextDir)}, is arrive:{IsArrivedRange()}, offset:{mOffset}";

    public string DebugStop() => mEntity == null ? NoOwnerText : $"path state:{mState}, {Places(mEntity)}, \n last stop msg:{m_UserStopParam}";

    public void DebugLine()
    {
        if (!IsShowDebugPath || mState != EPathStateType.EPathState_Finding || mEntity?.IsUser() != true)
            return;
        if (!m_LineRender.IsAlive())
        {
            m_LineRender = new SceneObject("path_line").AddComponent<LineRenderer>();
            m_LineRender.Owner.SurviveSceneChange();
            m_LineRender.StartWidth = m_LineRender.EndWidth = DebugLineWidth;
            m_LineRender.Material = new Material("Sprites/Default");
        }
        m_LineRender.SetPoints(mPath);
    }

    /// <summary>Also when the switch has gone off on the way, or the line would stay for good.</summary>
    public void RemoveDebugLine() => m_LineRender.OrNull()?.SetPoints([]);

    private void RecordStop(CharacterEntity owner, EPathStopType code) => m_UserStopParam = $"last stop code:{(int)code}, {Places(owner)}";

    private string Places(CharacterEntity owner) => $"start pos:{Text(m_StartSelfPos)}, arrive pos:{Text(mPosition)}, self pos:{Text(owner.m_Pos)}";

    private static string Text(Vector3 v) => FormattableString.Invariant($"({v.X:0.0000}, {v.Y:0.0000}, {v.Z:0.0000})");
}
