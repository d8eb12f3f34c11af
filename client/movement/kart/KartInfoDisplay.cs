namespace Client.Movement;

/// <summary>Kart models may carry it. It does nothing in the game.</summary>
public sealed class KartInfoDisplay : Component;
