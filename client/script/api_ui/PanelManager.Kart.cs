namespace Client.Script;

/// <summary>The on-screen buttons for driving a kart.</summary>
public partial class PanelManager
{
    public static void SetKartUIInput(bool accelerate, bool isBrake, float turn)
        => CustomManager.GetInstance().KartControlUIInput.SetInput(accelerate, isBrake, turn);

    public static void ResetKartUIInput() => SetKartUIInput(accelerate: false, isBrake: false, turn: 0);

    /// <summary>Does nothing. Scripts still call it.</summary>
    public static void StartKartDrifting() { }
}
