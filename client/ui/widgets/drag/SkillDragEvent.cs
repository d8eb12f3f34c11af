using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>Switches the special weapon when the player swipes right or down on the skill button, once per swipe.</summary>
public sealed class SkillDragEvent : Component, IBeginDragHandler, IDragHandler
{
    /// <summary>Movement in pixels between two drag events that counts as a swipe.</summary>
    private const float SwipeStep = 10;
    private const int RightFlag = 1, DownFlag = 2;

    private Vector2 _startTouchPos;
    private bool _startFingerFlag;

    public void OnBeginDrag(PointerEvent? e)
    {
        if (e != null)
            (_startFingerFlag, _startTouchPos) = (true, e.Position);
    }

    public void OnDrag(PointerEvent? e)
    {
        if (e == null)
            return;
        var step = e.Position - _startTouchPos;
        _startTouchPos = e.Position;
        bool isRight = step.X > SwipeStep;
        if (!_startFingerFlag || !(isRight || step.Y < -SwipeStep))
            return;

        _startFingerFlag = false;
        var login = LoginManager.GetInstance();
        (login.m_ShengbingQuickChange, login.m_RightFlag) = (true, isRight ? RightFlag : DownFlag);
        CallLuaMethodManager.QuitChangeGodWeapon(isRight ? 1 : 0);
    }
}
