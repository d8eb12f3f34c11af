namespace Client.Movement;

/// <summary>Something with which the player drives the kart.</summary>
public abstract class BaseKartInput
{
    public abstract KartInputData GenerateKartInput();
}
