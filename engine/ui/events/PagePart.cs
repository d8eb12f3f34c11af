namespace Engine.UI;

/// <summary>
/// Marks a part of a page that appears in the place of another part, such as a row of buttons. Clicks that were meant for one of them don't reach the
/// other.
/// </summary>
public sealed class PagePart : Component, IPage;
