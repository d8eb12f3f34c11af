namespace Client.Presentation;

/// <summary>A part of an effect's art that changes while it is used, and has to be as authored again for the next use.</summary>
public interface IFxReusable
{
    void Reset();
}
