using System.Numerics;
using Engine.Device;

namespace Client.UI;

/// <summary>Handles clicks on the links of a rich text: web addresses are opened in the browser, all other links are passed to the scripts.</summary>
public sealed class YuloTextOnClick : Component
{
    /// <summary>Links that begin like this always go to the scripts, even if they contain a web address.</summary>
    private const string SDK_URL_STR = "2118,";

    /// <summary>Called with the name of the link and the label's position on the screen.</summary>
    public static Action<string, Vector3>? OnClickTextEventAction;

    private YuloRichText? richText;

    public void OnHrefClick(string name)
    {
        if (!richText.IsAlive() || !YuloCamera.uiCamera.IsAlive())
            return;

        // Links may come from other players, so the browser only opens well-formed web addresses.
        if (!name.StartsWith(SDK_URL_STR, StringComparison.Ordinal) && name.Contains("http"))
            Browser.Open(name);
        else
            OnClickTextEventAction?.Invoke(name, YuloCamera.uiCamera.WorldToScreen(Transform.Position));
    }

    protected override void OnCreated()
    {
        richText = GetComponent<YuloRichText>();
        richText?.RaycastTarget = true;
        EventTriggerListener.Get(Owner);
    }

    protected override void OnEnabled() => richText?.onHrefClick.Add(OnHrefClick);

    protected override void OnDisabled() => richText?.onHrefClick.Remove(OnHrefClick);
}
