using System.Numerics;
using Engine.UI;
using Engine.Window;

namespace Solen.Common;

/// <summary>The keyboard and mouse source of the desktop: matches the keys of each frame against its bindings. Owned by <see cref="CustomManager"/>.</summary>
public sealed partial class KeyInput : BaseKartInput
{
    /// <summary>A click on the ground walks there.</summary>
    public static bool s_PcClickPath = true;

    public CustomManager.MoveStartHandler? OnMoveDirectionStartEvent;
    public CustomManager.MoveHandler? OnMoveDirectionEvent;
    public CustomManager.MoveEndHandler? OnMoveDirectionEndEvent;
    public CustomManager.SpeedModiferHandle? OnSpeedModifer;
    public CustomManager.UIRockerHandler? OnUIRockeEvent;

    /// <summary>The mouse has moved while the cursor is locked.</summary>
    public Action? OnMoveMouseEvent;

    public Action? OnSpaceEvent;

    private readonly Dictionary<KeyCode, (float Time, bool IsRepeating)> keyPressedTime = [];
    private IDisposable? m_CursorLock;
    private Vector3 DesiredDir;
    private bool m_IsMoveKeyHeld;

    /// <summary>Something was held in the last frame, so this one may bring a release.</summary>
    private bool mAnyKey;

    public bool active
    {
        get;
        set
        {
            if (field && !value)
                ReleaseMoveKeys();
            field = value;
        }
    } = true;

    /// <summary>Whether the keys move the player. The scripts hear of the move keys also when this is off.</summary>
    public bool canMove
    {
        get;
        set
        {
            // A key that is held just now would lead the player on until it comes up. So would the stick, and an aimed skill would be cast.
            if (field && !value)
            {
                if (IsMoveing())
                    OnMoveDirectionEvent?.Invoke(Vector3.Zero);
                Input.FeedReleasePointers();
            }

            field = value;
        }
    } = true;

    public bool isLockMouse
    {
        get => m_CursorLock != null;
        set
        {
            if (value == isLockMouse)
                return;

            m_CursorLock?.Dispose();
            m_CursorLock = value ? Cursor.Lock() : null;
        }
    }

    public void OnInit()
    {
        active = true;
        ResetLockMouse();
        InitDefaultCustom();
    }

    public void OnUpdate()
    {
        ResetDir();

        // A panel may have opened under the locked cursor, and cutscenes and the building mode need the cursor free.
        if (isLockMouse && (TouchCheck.isOverUI || !LeadsPlayer))
            ResetLockMouse();
        if (active && isLockMouse && Input.MouseMove != Vector2.Zero)
            OnMoveMouseEvent?.Invoke();

        bool wasAnyKey = mAnyKey;
        mAnyKey = Input.IsAnythingDown || Input.AnythingWentDown;
        if (!mAnyKey && !wasAnyKey)
            return;

        if (EventSystem.IsTyping)
        {
            ReleaseMoveKeys();
            return;
        }

        var ctrl = Held(KeyCode.LeftControl, KeyCode.RightControl);
        var alt = Held(KeyCode.LeftAlt, KeyCode.RightAlt);
        var shift = Held(KeyCode.LeftShift, KeyCode.RightShift);
        m_IsMoveKeyHeld = false;
        for (int id = 0; id < CustomEventArray.Length; id++)
        {
            CustomEventArray[id]?.KeysDown(ctrl, alt, shift);

            // The keys after the last move key act with the new direction.
            if (id == (int)ECustomEvent.D && m_IsMoveKeyHeld)
                TellDirection();
        }
    }

    /// <summary>The sum of the move keys that are held.</summary>
    public Vector3 GetInputDir() => DesiredDir;

    public void ResetDir() => DesiredDir = Vector3.Zero;

    public void ResetLockMouse() => isLockMouse = false;

    public bool IsMoveing()
    {
        for (var id = ECustomEvent.MoveUp; id <= ECustomEvent.D; id++)
        {
            if (BindingOf(id)?.KeyState == EKeyState.State_Down)
                return true;
        }

        return false;
    }

    public override KartInputData GenerateKartInput()
        => canMove ? new(Accelerate: DesiredDir.Z > 0, Brake: DesiredDir.Z < 0, Turn: Math.Clamp(DesiredDir.X, -1, 1)) : default;

    /// <summary>Call it every frame: once the key has been held for <paramref name="transitionTime"/>, the action runs at each interval.</summary>
    public void LongPressEvent(KeyCode keyCode, float transitionTime, float interval, Action? action)
    {
        if (!Input.IsDown(keyCode))
        {
            keyPressedTime.Remove(keyCode);
            return;
        }

        var (time, isRepeating) = keyPressedTime.GetValueOrDefault(keyCode);
        time += Time.Delta;
        isRepeating |= time >= transitionTime;
        bool isDue = isRepeating && time >= interval;
        keyPressedTime[keyCode] = (isDue ? 0 : time, isRepeating);
        if (isDue)
            action?.Invoke();
    }

    private void ReleaseMoveKeys()
    {
        foreach (var binding in CustomEventArray)
            binding?.Release();
    }

    private static KeyCode Held(KeyCode left, KeyCode right) => Input.IsDown(right) ? right : Input.IsDown(left) ? left : KeyCode.None;
}
