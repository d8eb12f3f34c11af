namespace Client.Update;

/// <summary>Gets the result of a download: 0 or one of <see cref="UpdateManager.ErrorMsgCodeDefine"/>.</summary>
public delegate void UpdateResComplete(int code);
