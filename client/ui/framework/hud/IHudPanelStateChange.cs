namespace Client.UI;

/// <summary>A part of the main window that scripts can switch by its name.</summary>
public interface IHudPanelStateChange
{
    void ChangeHudState(string activeName, bool show);
}
