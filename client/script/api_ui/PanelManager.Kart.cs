namespace Client.Script;

/// <summary>The kart's buttons on the screen.</summary>
public partial class PanelManager
{
    public static void SetKartUIInput(bool accelerate, bool isBrake, float turn)
        => CustomManager.GetInstance().KartControlUIInput.SetInput(accelerate, isBrake, turn);

    public static void ResetKartUIInput() => SetKartUIInput(accelerate: false, isBrake: false, turn: 0);

    /// <summary>Scripts still name it; it has no effect.</summary>
    public static void StartKartDrifting() { }
}
