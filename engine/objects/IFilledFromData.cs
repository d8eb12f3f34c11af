namespace Engine;

/// <summary>A component that needs a call after its authored fields have been set from stored data.</summary>
public interface IFilledFromData
{
    void OnFilled();
}
