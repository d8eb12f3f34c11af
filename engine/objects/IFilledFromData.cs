namespace Engine;

/// <summary>A component that must work something out once its authored fields were filled from stored data.</summary>
public interface IFilledFromData
{
    void OnFilled();
}
