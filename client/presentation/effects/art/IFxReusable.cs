namespace Client.Presentation;

/// <summary>A part of an effect's art that changes while it is used and must be reset before the next use.</summary>
public interface IFxReusable
{
    void Reset();
}
