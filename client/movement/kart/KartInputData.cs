namespace Client.Movement;

/// <summary>What the driver does. A positive turn is to the right.</summary>
public readonly record struct KartInputData(bool Accelerate, bool Brake, float Turn)
{
    public static KartInputData operator +(KartInputData a, KartInputData b) => new(a.Accelerate || b.Accelerate, a.Brake || b.Brake, a.Turn + b.Turn);
}
