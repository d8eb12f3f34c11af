namespace Client.Presentation;

/// <summary>A part of an effect's art that one use changes and the next must find as it was authored.</summary>
public interface IFxReusable
{
    void Reset();
}
