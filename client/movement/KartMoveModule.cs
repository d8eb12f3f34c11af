/*
 * Hangs on its owner as an entity module; resetting or clearing it changes no position, angle or
 * speed.
 */
using System.Numerics;

namespace Client.Movement;

/// <summary>Drives the local player's kart.</summary>
[Pending("movement")]
public partial class KartMoveModule(CharacterEntity owner) : BaseEntityModule(owner)
{
    public void ForceResetPosition(Vector3 position, float angle, float speed) { }

    public void Clear() { }
}
