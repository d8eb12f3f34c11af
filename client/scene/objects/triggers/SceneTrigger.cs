using System.Numerics;
using Engine.Animation;
using Engine.Physics;

namespace Client.Scene;

/// <summary>
/// A trigger that does something when an object on its layers enters or leaves it: it shows or animates objects, changes the camera, plays an effect or tells
/// the server. For actions outside the scene it calls delegates, which <see cref="GameSceneManager"/> sets.
/// </summary>
public sealed partial class SceneTrigger : Component
{
    public enum ETriggerType
    {
        Activate = 1,
        Deactivate = 2,
        Animate = 3,
        Animator = 4,
        Camera = 5,
        PlayFx = 6,
        ReportServer = 7,
    }

    public delegate void HandleTriggerAction(int type, SceneObject? go, string arg);
    public delegate void HandleTriggerMaxAction(int id);

    public static HandleTriggerAction? onTriggerEnter;
    public static HandleTriggerAction? onTriggerExit;
    public static HandleTriggerMaxAction? onTriggerMax;

    /// <summary>Plays an effect. The arguments are its name, its position and its rotation as Euler angles.</summary>
    public static Action<string, Vector3, Vector3>? onPlayFxAction;

    /// <summary>Sends a key and its value to the server.</summary>
    public static Action<string, string>? onReportServerAction;

    [Authored] public int m_Id;

    /// <summary>When the trigger has been entered this often, that is reported, and <see cref="m_TrafficAnim"/> is stopped. 0 if that never happens.</summary>
    [Authored] public int m_TriggerMax;
    [Authored] public ClipPlayer? m_TrafficAnim;

    [Authored] public ETriggerType m_TriggerType = ETriggerType.Activate;
    [Authored] public int m_Layer = SceneLayers.User;
    [Authored] public bool isExecuteExit = true;

    /// <summary>The object that is shown or hidden, or at which the effect is played.</summary>
    [Authored] public SceneObject? m_Target;
    [Authored] public ClipPlayer? m_Animation;

    /// <summary>The name of the camera state or of the effect, or the value that is sent to the server.</summary>
    [Authored] public string m_SendParam = "";

    /// <summary>Whether the effect also gets the rotation of the object at which it is played.</summary>
    [Authored] public bool m_BoolParam1;

    private readonly PlayerVisit m_PlayerVisit = new();
    private bool m_IsTrigger;
    private int m_CurTrigger;

    private bool IsLastEntry => m_CurTrigger > 0 && m_CurTrigger == m_TriggerMax;

    protected override void OnEnabled()
    {
        m_CurTrigger = 0;
        m_PlayerVisit.Forget();

        // While the trigger is disabled, it isn't told when an object leaves. So all objects count as having left, and those that are still there enter again.
        if (m_IsTrigger)
            DoExitAction(Owner);
    }

    protected override void OnDisabled()
    {
        // The camera must be reset here, because it would otherwise keep the state of the trigger.
        if (m_IsTrigger && m_TriggerType == ETriggerType.Camera)
            DoExitAction(Owner);
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (!other.IsOn(m_Layer) || (other.IsOn(SceneLayers.User) && !m_PlayerVisit.Enter(other)))
            return;
        m_CurTrigger++;
        if (IsLastEntry)
        {
            onTriggerMax?.Invoke(m_Id);
            m_TrafficAnim.OrNull()?.Stop();
        }
        DoEnterAction(other.Owner);
    }

    protected override void OnTriggerExit(Collider other)
    {
        var visitor = other.Owner;
        m_PlayerVisit.Exit(other, this, () => DoExitAction(visitor));
        if (other.IsOn(m_Layer & ~SceneLayers.User))
            DoExitAction(visitor);
    }

    private void DoEnterAction(SceneObject visitor)
    {
        m_IsTrigger = true;
        switch (m_TriggerType)
        {
            case ETriggerType.Activate: m_Target.OrNull()?.SetActive(true); break;
            case ETriggerType.Deactivate: m_Target.OrNull()?.SetActive(false); break;
            case ETriggerType.Animate: m_Animation.OrNull()?.Play(); break;
            case ETriggerType.Animator: StartSequence(); break;
            case ETriggerType.Camera: onTriggerEnter?.Invoke((int)m_TriggerType, visitor, m_SendParam); break;
            case ETriggerType.PlayFx: PlayFx(); break;
            case ETriggerType.ReportServer: onReportServerAction?.Invoke("scenetrigger_in", m_SendParam); break;
        }
    }

    private void DoExitAction(SceneObject visitor)
    {
        m_IsTrigger = false;
        if (!isExecuteExit)
            return;
        switch (m_TriggerType)
        {
            case ETriggerType.Activate: m_Target.OrNull()?.SetActive(false); break;
            case ETriggerType.Deactivate: m_Target.OrNull()?.SetActive(true); break;
            case ETriggerType.Animate: m_Animation.OrNull()?.Stop(); break;
            case ETriggerType.Animator: PlayAnimation(m_InitParam, fadeSeconds: 0); break;
            case ETriggerType.Camera: onTriggerExit?.Invoke((int)m_TriggerType, visitor, m_SendParam); break;
            case ETriggerType.ReportServer: onReportServerAction?.Invoke("scenetrigger_out", m_SendParam); break;
        }
    }

    private void PlayFx()
    {
        var place = m_Target.OrNull()?.Transform ?? Transform;
        onPlayFxAction?.Invoke(m_SendParam, place.Position, m_BoolParam1 ? place.EulerAngles : Vector3.Zero);
    }
}
