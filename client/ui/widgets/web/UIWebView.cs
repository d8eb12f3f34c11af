using Engine.UI;
using Engine.Web;

namespace Client.UI;

/// <summary>Shows a web page in a panel and the popup windows that the page opens. Messages from the page are passed to a script function.</summary>
public sealed class UIWebView : Component
{
    private const float PopupDepth = 0.1f;

    /// <summary>Created at the first navigation if the template has none.</summary>
    [Authored] private WebView? canvasWebView;

    /// <summary>The requests made before the view was ready, in order.</summary>
    private readonly Queue<Action<WebPage>> m_Waiting = [];
    private string _luaFuncName = "";
    private WebPage? m_HeardPage;

    public void Navigate(string? url)
    {
        if (!canvasWebView.IsAlive())
        {
            canvasWebView = Attach(WebView.New(), Transform);
            canvasWebView.Resolution = 1;
            canvasWebView.PixelDensity = 2;
            canvasWebView.IsFlat = true;
            canvasWebView.PageTakesDrags = true;
        }
        WhenReady(page =>
        {
            Log.Info("Navigate " + WebAddress.WithoutQuery(url));
            ClosePopups();
            ListenTo(page);
            page.Load(url ?? "");
        });
    }

    public void EvalJS(string? jsStr)
    {
        if (!canvasWebView.IsAlive())
        {
            Log.Info("canvasWebView is null ");
            return;
        }
        WhenReady(page =>
        {
            Log.Info($"onLoad EvalJS {jsStr?.Length ?? 0} characters");
            page.Run(jsStr ?? "");
        });
    }

    /// <summary>Sets the global script function that receives the page's messages. The JavaScript name is only written to the log.</summary>
    public void SetRegisterFunction(string? jsFuncName, string? luaFuncName)
    {
        Log.Info("SetRegisterFunction " + jsFuncName);
        _luaFuncName = luaFuncName ?? "";
    }

    protected override void OnUpdate() => RunWaiting();

    private static WebView Attach(WebView view, Transform parent)
    {
        view.Transform.SetParent(parent, keepWorldPlace: false);
        view.Owner.SetLayerOfTree(parent.Owner.Layer);
        ((RectTransform)view.Transform).Stretch();
        return view;
    }

    private void WhenReady(Action<WebPage> step)
    {
        m_Waiting.Enqueue(step);
        RunWaiting();
    }

    private void RunWaiting()
    {
        while (canvasWebView.OrNull() is { IsReady: true } view && m_Waiting.TryDequeue(out var step))
            step(view.Page);
    }

    private void ListenTo(WebPage page)
    {
        if (page == m_HeardPage)
            return;
        m_HeardPage = page;
        page.MessagePosted += OnMessage;
        page.PopupRequested += OnPopup;
    }

    /// <summary>Popup windows of the previous page would cover the new one.</summary>
    private void ClosePopups()
    {
        foreach (var view in canvasWebView!.Owner.GetComponentsInChildren<WebView>(includeInactive: true))
            if (view != canvasWebView)
                view.Owner.Destroy();
    }

    private void OnMessage(string message)
    {
        if (_luaFuncName.Length == 0)
        {
            Log.Info("lua function is null ");
            return;
        }
        Log.Info($"Web Json ++ {message.Length} characters");
        Util.Call(_luaFuncName, message);
    }

    private void OnPopup(string url, WebPage page)
    {
        Log.Info("Popup opened with URL: " + WebAddress.WithoutQuery(url));
        if (!canvasWebView.IsAlive())
        {
            page.Dispose();
            return;
        }
        var popup = Attach(WebView.New(page), canvasWebView.Transform);
        popup.Resolution = canvasWebView.Resolution;
        popup.Transform.LocalPosition = popup.Transform.LocalPosition.WithZ(PopupDepth);

        // A web view draws only text, and the page below would be visible behind it.
        popup.Owner.AddComponent<Image>();
        page.CloseRequested += () =>
        {
            Log.Info("Closing the popup");
            popup.OrNull()?.Owner.Destroy();
        };
    }
}
