using System.Numerics;

namespace Engine.Animation;

/// <summary>What a <see cref="TweenAnimation"/> changes. The numbers are used in content and scripts.</summary>
public enum TweenKind
{
    None = 0,
    Move = 1,
    LocalMove = 2,
    Rotate = 3,
    LocalRotate = 4,
    Scale = 5,

    /// <summary>The colour of the first component that has a colour.</summary>
    Color = 6,

    /// <summary>The transparency of the first component that has one.</summary>
    Fade = 7,
}

/// <summary>Changes one property of its object gradually from its current value to an end value.</summary>
public sealed class TweenAnimation : TweenComponent
{
    private static readonly string[] s_colorParts = ["Color.R", "Color.G", "Color.B", "Color.A"];

    [Authored] public TweenKind Kind = TweenKind.LocalMove;

    /// <summary>The final position, rotation (in degrees) or scale.</summary>
    [Authored] public Vector3 EndValue;

    [Authored] public Color EndColor = Engine.Color.White;

    [Authored] public float EndAlpha = 1;

    /// <summary>True when the end value is added to the current value.</summary>
    [Authored] public bool IsRelative;

    private Vector4 _start;
    private Vector3 _end;
    private Quaternion _startRotation;
    private Component? _coloured;
    private NumberMember[] _parts = [];

    public override bool IsValid => Kind switch
    {
        TweenKind.None => false,
        TweenKind.Color => FindParts(s_colorParts),
        TweenKind.Fade => FindParts("Alpha") || FindParts("Color.A"),
        _ => true,
    };

    private protected override Component Moved => Kind is TweenKind.Color or TweenKind.Fade ? _coloured! : Transform;

    private bool FindParts(params ReadOnlySpan<string> names)
    {
        for (int i = 1; i < Owner.ComponentCount; i++)
        {
            _coloured = Owner.GetComponentAt(i);
            _parts = [.. names.ToArray().Select(name => NumberMember.Find(_coloured, name)).OfType<NumberMember>()];
            if (_parts.Length == names.Length)
                return true;
        }
        return false;
    }

    private protected override void TakeStart()
    {
        _end = EndValue;
        switch (Kind)
        {
            case TweenKind.Move: _start = new Vector4(Transform.Position, 0); break;
            case TweenKind.LocalMove: _start = new Vector4(Transform.AnchoredPlace, 0); break;
            case TweenKind.Rotate: TakeStart(Transform.Rotation); break;
            case TweenKind.LocalRotate: TakeStart(Transform.LocalRotation); break;
            case TweenKind.Scale: _start = new Vector4(Transform.LocalScale, 0); break;
            default:
                for (int i = 0; i < _parts.Length; i++)
                    _start[i] = _parts[i].Get(_coloured!);
                break;
        }
    }

    private void TakeStart(Quaternion rotation)
    {
        _startRotation = rotation;
        var angles = Rotations.ToEuler(rotation);
        _start = new Vector4(StartAngle(angles.X, EndValue.X), StartAngle(angles.Y, EndValue.Y), StartAngle(angles.Z, EndValue.Z), 0);
    }

    // Angles are read as 0 to 360 degrees. An object at 330 degrees that turns to 30 starts at -30, so that it takes the short way.
    private static float StartAngle(float angle, float end)
    {
        const float Rounding = 0.01f;
        return angle > 180 + Rounding && (end <= 180 || angle > 360 - Rounding) ? angle - 360 : angle;
    }

    private protected override void Move(float part)
    {
        switch (Kind)
        {
            case TweenKind.Move: Transform.Position = Place(part); break;
            case TweenKind.LocalMove: Transform.LocalPosition = Place(part, Transform.Anchor); break;
            case TweenKind.Rotate: Transform.Rotation = Rotation(part); break;
            case TweenKind.LocalRotate: Transform.LocalRotation = Rotation(part); break;
            case TweenKind.Scale: Transform.LocalScale = Place(part); break;
            default: Tint(part); break;
        }
    }

    /// <param name="anchor">The point from which the start position is measured; the end position is measured from the parent.</param>
    private Vector3 Place(float part, Vector3 anchor = default)
    {
        var start = anchor + _start.AsVector3();
        return start + (IsRelative ? _end : _end - start) * part;
    }

    // The angles are interpolated, not the rotations. So the end value also determines the direction and the number of turns.
    private Quaternion Rotation(float part) => IsRelative
        ? _startRotation * Rotations.FromEuler(_end * part)
        : Rotations.FromEuler(Place(part));

    private void Tint(float part)
    {
        var end = Kind == TweenKind.Fade ? new Vector4(EndAlpha) : (Vector4)EndColor;
        if (_coloured.IsAlive())
            for (int i = 0; i < _parts.Length; i++)
                _parts[i].Set(_coloured, _start[i] + (end[i] - _start[i]) * part);
    }
}
