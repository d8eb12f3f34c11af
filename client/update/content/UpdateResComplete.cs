namespace Client.Update;

/// <summary>Learns how a download ended: 0 or one of <see cref="UpdateManager.ErrorMsgCodeDefine"/>.</summary>
public delegate void UpdateResComplete(int code);
