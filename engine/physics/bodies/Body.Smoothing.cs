using System.Numerics;

namespace Engine.Physics;

// Interpolation: frames and fixed steps happen at different times, so each frame shows the object between its last two positions.
public sealed partial class Body
{
    private (Vector3 Position, Quaternion Rotation) _earlier, _latest, _written;
    private bool _hasStepped, _wasMovedByGame;

    /// <summary>When true, the object moves smoothly, up to one step behind the simulated body. Otherwise it moves from step to step.</summary>
    [Authored] public bool IsSmoothed = true;

    private bool Glides => IsSmoothed && _hasStepped && !_isKinematic;

    /// <summary>Moves the object to the real position of the body, for the fixed updates and the physics step.</summary>
    internal void ShowLatest()
    {
        if (!Glides)
            return;
        TakeInMoves();
        Show(_latest);
    }

    /// <param name="part">The fraction of the time until the next step that has passed.</param>
    internal void ShowBetween(float part)
    {
        if (!Glides)
            return;
        TakeInMoves();
        var rotation = _earlier.Rotation == _latest.Rotation ? _latest.Rotation : Rotations.Slerp(_earlier.Rotation, _latest.Rotation, part);
        Show((_earlier.Position + (_latest.Position - _earlier.Position) * part, rotation));
    }

    private void NoteStep(Vector3 position, Quaternion rotation)
    {
        _earlier = Transform.Position.IsFinite() ? (Transform.Position, Rotations.Unit(Transform.Rotation)) : (position, rotation);
        Transform.SetWorldPlace(position, rotation);
        _latest = _written = (Transform.Position, Transform.Rotation);
        (_hasStepped, _wasMovedByGame) = (true, false);
        _placeVersion = Transform.Version;
    }

    // If game code has moved or rotated the object, the new value is used immediately. Position and rotation are checked separately, so that rotating
    // the object doesn't interrupt its movement.
    private void TakeInMoves()
    {
        _wasMovedByGame |= _written != (Transform.Position, Transform.Rotation);
        if (Transform.Position != _written.Position)
            _earlier.Position = _latest.Position = _written.Position = Transform.Position;
        if (Transform.Rotation != _written.Rotation)
            _earlier.Rotation = _latest.Rotation = _written.Rotation = Transform.Rotation;
    }

    private void Show((Vector3 Position, Quaternion Rotation) place)
    {
        if (place == _written)
            return;
        Transform.SetWorldPlace(place.Position, place.Rotation);
        _written = (Transform.Position, Transform.Rotation);
        if (!_wasMovedByGame)
            _placeVersion = Transform.Version;
    }
}
