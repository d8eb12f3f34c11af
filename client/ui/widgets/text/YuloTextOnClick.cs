using System.Numerics;
using Engine.Device;

namespace Client.UI;

/// <summary>Acts on clicks on the links of its rich text: web addresses open in the browser, all others go to the scripts.</summary>
public sealed class YuloTextOnClick : Component
{
    /// <summary>Links that begin so are the scripts' own, whatever follows.</summary>
    private const string SDK_URL_STR = "2118,";

    /// <summary>Takes the name of the link and the label's place on the screen.</summary>
    public static Action<string, Vector3>? OnClickTextEventAction;

    private YuloRichText? richText;

    public void OnHrefClick(string name)
    {
        if (!richText.IsAlive() || !YuloCamera.uiCamera.IsAlive())
            return;

        // Other players write links: the browser takes nothing but well-formed web addresses.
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
