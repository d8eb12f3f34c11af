/*
 * Plays a native library from within the process. Find turns the name of an entry point into a
 * function pointer, and the Lumo methods behind these pointers receive text as addresses of UTF-8
 * strings. Many only report their arguments through Say to the output callback; login, payment and
 * the state and phone checks answer the callback that came with the call. An answer runs on a new
 * thread while the calling one waits, so the callback has ended before the entry point returns.
 * The output callback and the phone flag are static and last as long as the process.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Client.Platform.Desktop;

/// <summary>
/// Stands for the PC publisher's library, with the same native entry points. It opens no page and moves no money: it tells of each call
/// in its output, logs the desktop's account in, and calls back from another thread.
/// </summary>
public static unsafe class PublisherLibrary
{
    private const string LoggedIn = "1000";
    private const string PhoneAccepted = "e1000";
    private const string Cancelled = "9999";

    /// <summary>
    /// Zero until LumoSetOutputCallback has been called, and until then whatever Say reports is
    /// dropped. It is a bare address, so whoever sets it has to keep the delegate behind it alive.
    /// </summary>
    private static nint s_Output;
    /// <summary>
    /// 0 or 1, as a number because LumoBindPhoneCheckState hands it on as it is. Nothing sets it
    /// back to 0.
    /// </summary>
    private static int s_IsPhoneBound;

    /// <summary>
    /// Looks the method up by its own name, so renaming a Lumo method breaks its callers at run
    /// time and not in the build. A second overload of one would make GetMethod throw for an
    /// ambiguous match.
    /// </summary>
    public static nint Find(string entryPoint)
        => typeof(PublisherLibrary).GetMethod(entryPoint, BindingFlags.Static | BindingFlags.NonPublic)?.MethodHandle.GetFunctionPointer()
        ?? throw new EntryPointNotFoundException(entryPoint);

    /// <summary>
    /// The attribute makes the method callable through a native pointer only, and allows only
    /// parameters that need no marshalling; that is why texts and callbacks arrive as nint. An
    /// exception must not leave such a method, since native callers can't catch it.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoSetOutputCallback(nint callback) => s_Output = callback;

    /// <summary>
    /// Three texts choose the callback with three parameters: the code, the account and an empty
    /// message. The path isn't read.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoShowLoginWeb(nint exePath, nint callback) => Answer(callback, LoggedIn, DesktopPlatform.Account, "");

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoSetLanguage(int language) => Say($"SetLanguage {language}");

    /// <summary>
    /// Only the version is reported; the signature and the access token stay out of the output.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoInit(nint gameVersion, nint gclid, nint userId, nint sign, nint timestamp, nint accessToken, nint eventType)
        => Say("Init", gameVersion);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoLogout() => Say("Logout");

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoSecurityPassBack(nint userId, nint sign, nint timestamp, nint accessToken, nint eventType)
        => Say("SecurityPassBack", userId, eventType);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoTrackEvent(nint userId, nint serverCode, nint roleId, nint roleName, nint roleLevel, nint eventName)
        => Say("TrackEvent", userId, serverCode, roleId, roleName, roleLevel, eventName);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoCreateRole(nint userId, nint serverCode, nint roleId, nint roleName, nint roleLevel)
        => Say("CreateRole", userId, serverCode, roleId, roleName, roleLevel);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoRoleLogin(nint userId, nint serverCode, nint roleId, nint roleName, nint roleLevel)
        => Say("RoleLogin", userId, serverCode, roleId, roleName, roleLevel);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoCustomService(nint serverCode, nint serverName, nint roleId, nint roleName)
        => Say("CustomService", serverCode, serverName, roleId, roleName);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoBindPhoneShow() => Say("BindPhoneShow");

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoOpenWebPage(nint serverCode, nint serverName, nint roleId, nint roleName, nint roleLevel)
        => Say("OpenWebPage", serverCode, serverName, roleId, roleName, roleLevel);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoGiftForOpenUrl(nint serverCode, nint serverName, nint roleId, nint roleName, nint roleLevel, nint vipLevel)
        => Say("GiftForOpenUrl", serverCode, serverName, roleId, roleName, roleLevel, vipLevel);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoShutdown() => Say("Shutdown");

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoRunCallbacks() => Say("RunCallbacks");

    /// <summary>
    /// Fourteen arguments: the channel, twelve texts and the callback. Their number and order have
    /// to agree with the caller, because nothing checks them across a function pointer.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoPayChannelForOpenUrl(int channelType, nint productId, nint price, nint currency, nint productName, nint productDesc,
        nint remark, nint serverCode, nint serverName, nint roleId, nint roleName, nint roleLevel, nint vipLevel, nint callback)
    {
        Say($"Pay {channelType}", productId, price, currency, productName, productDesc, remark, serverCode, serverName, roleId, roleName, roleLevel, vipLevel);
        // Comes after the report of the payment has been delivered, since Say waits for its
        // thread. Two texts choose the callback with two parameters.
        Answer(callback, Cancelled, "There is no payment page");
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoMessageReadState(nint callback) => AnswerNumber(callback, 0);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoBindLumoAccountCheckState(nint callback) => AnswerNumber(callback, 0);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoBindPhoneCheckState(nint callback) => AnswerNumber(callback, s_IsPhoneBound);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoBindPhoneSendVerifyCode(nint phoneNumber, nint callback) => AnswerPhone(callback, phoneNumber);

    /// <summary>
    /// Once bound, a later wrong entry can't unbind. The flag is stored only after the callback has
    /// returned, so a state check made inside that callback still gets the old value.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void LumoBindPhoneConfirmBind(nint phoneNumber, nint verifyCode, nint callback)
        => s_IsPhoneBound |= AnswerPhone(callback, verifyCode) ? 1 : 0;

    /// <summary>Any number and any code will do, if there is one.</summary>
    private static bool AnswerPhone(nint callback, nint needed)
    {
        // A null pointer reads as null and counts as nothing entered, like an empty text. A single
        // space counts as an entry.
        bool isGiven = !string.IsNullOrEmpty(Marshal.PtrToStringUTF8(needed));
        Answer(callback, isGiven ? PhoneAccepted : Cancelled, isGiven ? "" : "Nothing was entered");
        return isGiven;
    }

    /// <summary>
    /// The pointers are read on the calling thread, before the answer starts, because the caller
    /// may free them after the call. A null pointer leaves an empty place: a missing user id and
    /// the event "x" give "SecurityPassBack", two spaces and "x".
    /// </summary>
    private static void Say(string what, params nint[] texts)
        => Answer(s_Output, string.Join(' ', texts.Select(text => Marshal.PtrToStringUTF8(text)).Prepend(what)));

    private static void AnswerNumber(nint callback, int number) => OnOtherThread(callback, () => ((delegate* unmanaged[Cdecl]<int, void>)callback)(number));

    /// <summary>
    /// The number of texts, from one to three, decides the signature through which the callback is
    /// called, so it has to match the delegate behind the pointer.
    /// </summary>
    private static void Answer(nint callback, params string[] texts) => OnOtherThread(callback, () =>
    {
        // The copies live only until the callback returns; a receiver that needs the text later
        // has to copy it. An empty text still gets a valid address, not a null one.
        nint[] copies = Array.ConvertAll(texts, Marshal.StringToCoTaskMemUTF8);
        if (copies is [var only])
            ((delegate* unmanaged[Cdecl]<nint, void>)callback)(only);
        else if (copies is [var code, var message])
            ((delegate* unmanaged[Cdecl]<nint, nint, void>)callback)(code, message);
        else
            ((delegate* unmanaged[Cdecl]<nint, nint, nint, void>)callback)(copies[0], copies[1], copies[2]);
        Array.ForEach(copies, Marshal.FreeCoTaskMem);
    });

    // Waited for, so that answers keep their order.
    private static void OnOtherThread(nint callback, ThreadStart answer)
    {
        // A caller that passes no callback gets no answer, and no thread is started.
        if (callback == 0)
            return;
        var thread = new Thread(answer) { Name = "publisher's library" };
        thread.Start();
        // The caller is blocked here, so a callback that waits for the calling thread would never
        // end. Such work has to be queued instead.
        thread.Join();
    }
}
