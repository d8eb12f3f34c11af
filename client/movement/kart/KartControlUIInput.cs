namespace Client.Movement;

/// <summary>The kart's buttons on the screen, as the scripts last set them. Owned by <see cref="CustomManager"/>.</summary>
public sealed class KartControlUIInput : BaseKartInput
{
    private KartInputData m_Input;

    public void SetInput(bool acc, bool isBrake, float turn) => m_Input = new KartInputData(acc, isBrake, turn);

    public override KartInputData GenerateKartInput() => m_Input;
}
