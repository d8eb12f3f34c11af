using System.Net.Sockets;

namespace Client.Net;

/// <summary>Why a connection was closed, as a number for the log.</summary>
public enum ECloseTag
{
    Asked = 0,
    NewConnect = 1,
    NoAddress = 2,
    ConnectFailed = 3,
    SocketError = 4,
    ReceiveFailed = 5,
    NotConnected = 7,
    InvalidData = 8,
    SendFailed = 9,
    ClosedByServer = 14,
}

/// <summary>What ended a socket.</summary>
internal sealed record SocketEnd(ECloseTag Tag, SocketError Error = SocketError.Success);
