namespace Client.Net;

/// <summary>A decoded message on its way to the main thread: what the client's handler gets, and what the scripts get.</summary>
public readonly record struct MessagePackage(int messageId, WireRecord? messageData, LuaMsgData messageDataToLua);

/// <summary>The body of a message as the scripts receive it; without data when the body is empty.</summary>
/// <param name="data">The bytes.</param>
/// <param name="isUntouched">The client had no handler of its own when the message came, so that it has not been decoded.</param>
public readonly record struct LuaMsgData(byte[]? data, bool isUntouched = false);
