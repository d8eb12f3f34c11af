namespace Client.Movement;

/// <summary>Remembers what the player was doing by itself.</summary>
[Pending("movement")]
public static partial class AIControllerManager
{
    public static void RecordCurUserAI() { }

    public static void StopUserAndUserPetAI(bool clearRecord, EPathStopType code) { }
}
