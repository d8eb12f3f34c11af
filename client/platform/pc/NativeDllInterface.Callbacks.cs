/*
 * Describes the callbacks that the native library is given, and holds the delegates themselves.
 * Each type fixes the C calling convention and the parameters, which have to match what the
 * library passes, because nothing checks them at run time. Texts arrive as UTF-8 and are turned
 * into managed strings before the handler runs, so a handler may keep them; a null pointer becomes
 * null.
 */
using System.Runtime.InteropServices;

namespace Client.Platform;

// How the library reports, on threads of its own.
public static partial class NativeDllInterface
{
    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    public delegate void OutputCallback([MarshalAs(UnmanagedType.LPUTF8Str)] string? message);

    /// <summary>
    /// PublisherLibrary fills these with its login code, the account and an empty message, in this
    /// order.
    /// </summary>
    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    public delegate void LoginCallbackFunction(
        [MarshalAs(UnmanagedType.LPUTF8Str)] string? code,
        [MarshalAs(UnmanagedType.LPUTF8Str)] string? data,
        [MarshalAs(UnmanagedType.LPUTF8Str)] string? message);

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    public delegate void VerifyCallbackFunction(
        [MarshalAs(UnmanagedType.LPUTF8Str)] string? code,
        [MarshalAs(UnmanagedType.LPUTF8Str)] string? message);

    /// <summary>
    /// A plain number needs no conversion, unlike the texts of the other callbacks.
    /// </summary>
    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    public delegate void BindPhoneCallbackIntFunction(int state);

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    public delegate void SendVerifyCodeCallbackFunction(
        [MarshalAs(UnmanagedType.LPUTF8Str)] string? code,
        [MarshalAs(UnmanagedType.LPUTF8Str)] string? message);

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    public delegate void BindPhoneResultCallbackFunction(
        [MarshalAs(UnmanagedType.LPUTF8Str)] string? code,
        [MarshalAs(UnmanagedType.LPUTF8Str)] string? message);

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    public delegate void MessageCallbackFunction(int count);

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    public delegate void BindAccountCallbackIntFunction(int state);

    // The library may call back at any later time, so what it was handed is kept from the collector.
    private static OutputCallback? _outputCallbackInstance;
    /// <summary>
    /// Each field holds one delegate. Storing another releases the earlier one, whose pointer is no
    /// longer valid once it has been collected.
    /// </summary>
    private static LoginCallbackFunction? _loginCallbackInstance;
    private static VerifyCallbackFunction? _verifyCallbackInstance;
    private static BindPhoneCallbackIntFunction? _bindPhoneCallbackInstance;
    private static SendVerifyCodeCallbackFunction? _sendVerifyCodeCallbackInstance;
    private static BindPhoneResultCallbackFunction? _bindPhoneResultCallbackInstance;
    private static MessageCallbackFunction? _messageCallbackInstance;
    private static BindAccountCallbackIntFunction? _bindAccountCallbackInstance;
}
