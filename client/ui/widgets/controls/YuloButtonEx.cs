/*
 * Sets the object's visibility straight from each pointer or life-cycle event through Show,
 * without storing a pressed state.
 */
using Engine.UI;

namespace Client.UI;

/// <summary>Shows an object only while its button is held down.</summary>
public sealed class YuloButtonEx : Component, IPointerDownHandler, IPointerUpHandler
{
    [Authored] public SceneObject? m_PressShowObj;

    public void OnPointerDown(PointerEvent? e) => Show(true);

    public void OnPointerUp(PointerEvent? e) => Show(false);

    protected override void OnCreated() => Show(false);

    /// <summary>
    /// A finger may already hold the button at this moment, so the event system is asked.
    /// </summary>
    protected override void OnEnabled() => Show(EventSystem.FindPointersOn(Owner).IsHeld);

    protected override void OnDisabled() => Show(false);

    private void Show(bool pressed)
    {
        if (m_PressShowObj.IsAlive())
            m_PressShowObj.SetActive(pressed);
    }
}
