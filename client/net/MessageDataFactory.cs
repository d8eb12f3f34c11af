using System.Collections.Concurrent;

namespace Client.Net;

/// <summary>Handles a message of one class. The message is null when its body could not be decoded.</summary>
public delegate void MsgPBCallbackDelegate<in T>(int msgId, T? data);

/// <summary>Handles the bytes of a message; null when there are none.</summary>
public delegate void MsgPBCallbackDelegate(int msgId, byte[]? data);

/// <summary>
/// Knows who decodes and who handles each message id. An id has at most one handler of the client's own and one of the scripts.
/// Handlers run on the main thread, messages are decoded on the worker's.
/// </summary>
public static class MessageDataFactory
{
    private abstract class Handler
    {
        public abstract WireRecord Decode(ReadOnlySpan<byte> body);

        public abstract void Handle(int messageId, WireRecord? message);
    }

    private sealed class Handler<T>(MsgPBCallbackDelegate<T> receiveHandle) : Handler where T : WireRecord, new()
    {
        public override WireRecord Decode(ReadOnlySpan<byte> body) => WireRecord.Decode<T>(body);

        public override void Handle(int messageId, WireRecord? message) => receiveHandle(messageId, (T?)message);
    }

    private static readonly ConcurrentDictionary<int, Handler> s_Handlers = new();
    private static readonly ConcurrentDictionary<int, MsgPBCallbackDelegate> s_ScriptHandlers = new();

    public static void RegisterDeserializeDataType<T>(int messageId, MsgPBCallbackDelegate<T> receiveHandle) where T : WireRecord, new()
    {
        if (messageId >= 0)
            s_Handlers[messageId] = new Handler<T>(receiveHandle);
    }

    public static void UnRegisterDeserializeDataType<T>(int messageId, MsgPBCallbackDelegate<T>? receiveHandle = null) where T : WireRecord, new()
        => s_Handlers.TryRemove(messageId, out _);

    public static void RegisterDeserializeDataType(int messageId, MsgPBCallbackDelegate receiveHandle)
    {
        if (messageId >= 0)
            s_ScriptHandlers[messageId] = receiveHandle;
    }

    public static void UnRegisterDeserializeDataType(int messageId) => s_ScriptHandlers.TryRemove(messageId, out _);

    public static void DeserializeMessageData(int messageId, ReadOnlySpan<byte> body, out WireRecord? msgData, out LuaMsgData msgDataToLua)
    {
        bool isHandled = s_Handlers.TryGetValue(messageId, out var handler);
        msgData = isHandled ? Decode(messageId, handler!, body) : null;
        bool isKept = !body.IsEmpty && (!isHandled || s_ScriptHandlers.ContainsKey(messageId));
        msgDataToLua = new LuaMsgData(isKept ? body.ToArray() : null, isUntouched: !isHandled);
    }

    /// <summary>
    /// The client's own handler always comes before the scripts'. An error of one does not keep the other from its turn. Handlers that
    /// registered since the message was decoded get it whole, too.
    /// </summary>
    public static void DispatcherMessageData(int messageId, WireRecord? msgData, LuaMsgData msgDataToLua)
    {
        bool isHandled = s_Handlers.TryGetValue(messageId, out var handler);
        if (isHandled)
            try
            {
                handler!.Handle(messageId, msgDataToLua.isUntouched ? Decode(messageId, handler, msgDataToLua.data) : msgData);
            }
            catch (Exception exception)
            {
                LogError(messageId, exception);
            }

        if (s_ScriptHandlers.TryGetValue(messageId, out var scriptHandler))
            try
            {
                scriptHandler(messageId, msgDataToLua.data ?? msgData?.Encode());
            }
            catch (Exception exception)
            {
                LogError(messageId, exception);
            }
        else if (!isHandled)
            UnknownMessages.Note(messageId);
    }

    /// <summary>Null when the bytes are no such message.</summary>
    private static WireRecord? Decode(int messageId, Handler handler, ReadOnlySpan<byte> body)
    {
        try
        {
            return handler.Decode(body);
        }
        catch (Exception exception)
        {
            LogError(messageId, exception);
            return null;
        }
    }

    private static void LogError(int messageId, Exception exception) => Log.Error($"msgId={messageId},callback error={exception}");
}
