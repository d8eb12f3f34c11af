using System.Numerics;

namespace Engine.Physics;

// Interpolation: frames and fixed steps don't keep time with each other. Between the steps the object is shown on its way from the last place but one to the last.
public sealed partial class Body
{
    private (Vector3 Position, Quaternion Rotation) _earlier, _latest, _written;
    private bool _hasStepped, _wasMovedByGame;

    /// <summary>Whether the object glides, up to one step behind the body, instead of jumping from step to step.</summary>
    [Authored] public bool IsSmoothed = true;

    private bool Glides => IsSmoothed && _hasStepped && !_isKinematic;

    /// <summary>Puts the object where the body really is, for the fixed updates and the step.</summary>
    internal void ShowLatest()
    {
        if (!Glides)
            return;
        TakeInMoves();
        Show(_latest);
    }

    /// <param name="part">How much of the next step's time has gone.</param>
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

    // What the game has set holds at once. Turning the object alone must not cost it the way that is not shown yet.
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
