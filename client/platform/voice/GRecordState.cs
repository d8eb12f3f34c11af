namespace Client.Platform;

/// <summary>How far a voice message has come. Scripts know the numbers.</summary>
public enum GRecordState
{
    Recording = 1,
    UploadFile,
    UploadFileOK,
    UploadFiled,
    SpeechToText,
    SpeechToTextOK,
    SpeechToTextFiled,
    PlayRecord,
    PlayRecordEnd,
    Other,
}
