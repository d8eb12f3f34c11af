// Written by the record generator from the schema file. Do not edit.
#nullable enable
using System.Numerics;
using Client.Config;
using PBProto;
using Solen.Common.Config;

namespace Solen.Common.Config;

public partial class CfgKartConfig : WireRecord
{
    public int activity_id;
    public int role_count;
    public int scene_id;
    public string robot_ai = "";
    public int cross_path_id;
    public readonly List<CfgKartSlot> slot = [];
    public int check_limit = 5000;
    public float speed_show_coef = 1f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: activity_id = reader.Int32(); break;
                case 2: role_count = reader.Int32(); break;
                case 3: scene_id = reader.Int32(); break;
                case 4: robot_ai = reader.String(); break;
                case 5: cross_path_id = reader.Int32(); break;
                case 6: slot.Add(reader.Record(new CfgKartSlot())); break;
                case 7: check_limit = reader.Int32(); break;
                case 10: speed_show_coef = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, activity_id);
        writer.Int32(2, role_count);
        writer.Int32(3, scene_id);
        writer.String(4, robot_ai);
        writer.Int32(5, cross_path_id);
        writer.Records(6, slot);
        writer.Int32(7, check_limit, 5000);
        writer.Float(10, speed_show_coef, 1f);
        writer.Unknown(this);
    }
}

public partial class CfgKartSlot : WireRecord
{
    public int index;
    public int born_pos;
    public int team_index;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: index = reader.Int32(); break;
                case 2: born_pos = reader.Int32(); break;
                case 3: team_index = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, index);
        writer.Int32(2, born_pos);
        writer.Int32(3, team_index);
        writer.Unknown(this);
    }
}

public partial class CfgKartSheet : WireRecord
{
    public int id;
    public CfgRigidbody? rigidbody;
    public CfgCapsuleCollider? collider;
    public CfgKartPosition? front_left_wheel;
    public CfgKartPosition? front_right_wheel;
    public CfgKartPosition? rear_left_wheel;
    public CfgKartPosition? rear_right_wheel;
    public CfgWheelCollider? wheel_collider;
    public CfgKartBaseInfo? info;
    public CfgKartDrifting? drift;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: id = reader.Int32(); break;
                case 2: rigidbody = reader.Record(rigidbody ?? new CfgRigidbody()); break;
                case 3: collider = reader.Record(collider ?? new CfgCapsuleCollider()); break;
                case 4: front_left_wheel = reader.Record(front_left_wheel ?? new CfgKartPosition()); break;
                case 5: front_right_wheel = reader.Record(front_right_wheel ?? new CfgKartPosition()); break;
                case 6: rear_left_wheel = reader.Record(rear_left_wheel ?? new CfgKartPosition()); break;
                case 7: rear_right_wheel = reader.Record(rear_right_wheel ?? new CfgKartPosition()); break;
                case 8: wheel_collider = reader.Record(wheel_collider ?? new CfgWheelCollider()); break;
                case 101: info = reader.Record(info ?? new CfgKartBaseInfo()); break;
                case 102: drift = reader.Record(drift ?? new CfgKartDrifting()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, id);
        writer.Record(2, rigidbody);
        writer.Record(3, collider);
        writer.Record(4, front_left_wheel);
        writer.Record(5, front_right_wheel);
        writer.Record(6, rear_left_wheel);
        writer.Record(7, rear_right_wheel);
        writer.Record(8, wheel_collider);
        writer.Record(101, info);
        writer.Record(102, drift);
        writer.Unknown(this);
    }
}

public partial class CfgKartPosition : WireRecord
{
    public float x;
    public float y;
    public float z;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: x = reader.Float(); break;
                case 2: y = reader.Float(); break;
                case 3: z = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, x);
        writer.Float(2, y);
        writer.Float(3, z);
        writer.Unknown(this);
    }
}

public partial class CfgKartBaseInfo : WireRecord
{
    public float top_speed = 20f;
    public float acceleration = 5f;
    public float acceleration_curve = 4f;
    public float braking = 10f;
    public float reverse_acceleration = 5f;
    public float reverse_speed = 5f;
    public float steer = 5f;
    public float coasting_drag = 4f;
    public float grip = 0.95f;
    public float added_gravity = 1f;
    public float top_speed_steering = 0.8f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: top_speed = reader.Float(); break;
                case 2: acceleration = reader.Float(); break;
                case 4: acceleration_curve = reader.Float(); break;
                case 5: braking = reader.Float(); break;
                case 6: reverse_acceleration = reader.Float(); break;
                case 7: reverse_speed = reader.Float(); break;
                case 8: steer = reader.Float(); break;
                case 9: coasting_drag = reader.Float(); break;
                case 10: grip = reader.Float(); break;
                case 11: added_gravity = reader.Float(); break;
                case 12: top_speed_steering = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, top_speed, 20f);
        writer.Float(2, acceleration, 5f);
        writer.Float(4, acceleration_curve, 4f);
        writer.Float(5, braking, 10f);
        writer.Float(6, reverse_acceleration, 5f);
        writer.Float(7, reverse_speed, 5f);
        writer.Float(8, steer, 5f);
        writer.Float(9, coasting_drag, 4f);
        writer.Float(10, grip, 0.95f);
        writer.Float(11, added_gravity, 1f);
        writer.Float(12, top_speed_steering, 0.8f);
        writer.Unknown(this);
    }
}

public partial class CfgKartDrifting : WireRecord
{
    public float drift_grip = 0.4f;
    public float drift_additional_steer = 5f;
    public float min_angle_to_finish_drift = 10f;
    public float min_speed_percent_to_finish_drift = 0.5f;
    public float drift_control = 10f;
    public float drift_dampening = 10f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: drift_grip = reader.Float(); break;
                case 2: drift_additional_steer = reader.Float(); break;
                case 3: min_angle_to_finish_drift = reader.Float(); break;
                case 4: min_speed_percent_to_finish_drift = reader.Float(); break;
                case 5: drift_control = reader.Float(); break;
                case 6: drift_dampening = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, drift_grip, 0.4f);
        writer.Float(2, drift_additional_steer, 5f);
        writer.Float(3, min_angle_to_finish_drift, 10f);
        writer.Float(4, min_speed_percent_to_finish_drift, 0.5f);
        writer.Float(5, drift_control, 10f);
        writer.Float(6, drift_dampening, 10f);
        writer.Unknown(this);
    }
}

public partial class CfgWheelCollider : WireRecord
{
    public int mass = 20;
    public float radius = 0.5f;
    public float wheel_damping_rate = 0.25f;
    public float suspension_distance = 0.5f;
    public float force_app_point_distance = 0.16f;
    public CfgKartPosition? center;
    public float suspension_spring = 20000f;
    public float suspension_damper = 500f;
    public float suspension_target_position = 0.5f;
    public CfgWheelFriction? front_friction;
    public CfgWheelFriction? sideways_friction;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: mass = reader.Int32(); break;
                case 2: radius = reader.Float(); break;
                case 3: wheel_damping_rate = reader.Float(); break;
                case 4: suspension_distance = reader.Float(); break;
                case 5: force_app_point_distance = reader.Float(); break;
                case 6: center = reader.Record(center ?? new CfgKartPosition()); break;
                case 102: suspension_spring = reader.Float(); break;
                case 103: suspension_damper = reader.Float(); break;
                case 104: suspension_target_position = reader.Float(); break;
                case 201: front_friction = reader.Record(front_friction ?? new CfgWheelFriction()); break;
                case 202: sideways_friction = reader.Record(sideways_friction ?? new CfgWheelFriction()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, mass, 20);
        writer.Float(2, radius, 0.5f);
        writer.Float(3, wheel_damping_rate, 0.25f);
        writer.Float(4, suspension_distance, 0.5f);
        writer.Float(5, force_app_point_distance, 0.16f);
        writer.Record(6, center);
        writer.Float(102, suspension_spring, 20000f);
        writer.Float(103, suspension_damper, 500f);
        writer.Float(104, suspension_target_position, 0.5f);
        writer.Record(201, front_friction);
        writer.Record(202, sideways_friction);
        writer.Unknown(this);
    }
}

public partial class CfgWheelFriction : WireRecord
{
    public float extermum_slip = 0.4f;
    public float extermum_value = 1f;
    public float asymptote_slip = 0.8f;
    public float asymptote_value = 0.5f;
    public float stiffness = 1f;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: extermum_slip = reader.Float(); break;
                case 2: extermum_value = reader.Float(); break;
                case 3: asymptote_slip = reader.Float(); break;
                case 4: asymptote_value = reader.Float(); break;
                case 5: stiffness = reader.Float(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Float(1, extermum_slip, 0.4f);
        writer.Float(2, extermum_value, 1f);
        writer.Float(3, asymptote_slip, 0.8f);
        writer.Float(4, asymptote_value, 0.5f);
        writer.Float(5, stiffness, 1f);
        writer.Unknown(this);
    }
}

public partial class CfgRigidbody : WireRecord
{
    public int mass = 1;
    public float drag;
    public float angular_drag;
    public bool use_gravity = true;
    public bool is_kinematic;
    public bool freeze_pos_x;
    public bool freeze_pos_y;
    public bool freeze_pos_z;
    public bool freeze_rot_x;
    public bool freeze_rot_y;
    public bool freeze_rot_z;
    public CfgKartPosition? mass_center;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: mass = reader.Int32(); break;
                case 2: drag = reader.Float(); break;
                case 3: angular_drag = reader.Float(); break;
                case 4: use_gravity = reader.Bool(); break;
                case 5: is_kinematic = reader.Bool(); break;
                case 6: freeze_pos_x = reader.Bool(); break;
                case 7: freeze_pos_y = reader.Bool(); break;
                case 8: freeze_pos_z = reader.Bool(); break;
                case 9: freeze_rot_x = reader.Bool(); break;
                case 10: freeze_rot_y = reader.Bool(); break;
                case 11: freeze_rot_z = reader.Bool(); break;
                case 12: mass_center = reader.Record(mass_center ?? new CfgKartPosition()); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Int32(1, mass, 1);
        writer.Float(2, drag);
        writer.Float(3, angular_drag);
        writer.Bool(4, use_gravity, true);
        writer.Bool(5, is_kinematic);
        writer.Bool(6, freeze_pos_x);
        writer.Bool(7, freeze_pos_y);
        writer.Bool(8, freeze_pos_z);
        writer.Bool(9, freeze_rot_x);
        writer.Bool(10, freeze_rot_y);
        writer.Bool(11, freeze_rot_z);
        writer.Record(12, mass_center);
        writer.Unknown(this);
    }
}

public partial class CfgCapsuleCollider : WireRecord
{
    public bool is_trigger;
    public CfgKartPosition? center;
    public float radius = 0.5f;
    public float height = 3f;
    public int direction = 1;

    public override void Read(ref WireReader reader)
    {
        while (reader.Next(out int fieldNumber))
            switch (fieldNumber)
            {
                case 1: is_trigger = reader.Bool(); break;
                case 2: center = reader.Record(center ?? new CfgKartPosition()); break;
                case 5: radius = reader.Float(); break;
                case 6: height = reader.Float(); break;
                case 7: direction = reader.Int32(); break;
                default: reader.Keep(this); break;
            }
    }

    public override void Write(WireWriter writer)
    {
        writer.Bool(1, is_trigger);
        writer.Record(2, center);
        writer.Float(5, radius, 0.5f);
        writer.Float(6, height, 3f);
        writer.Int32(7, direction, 1);
        writer.Unknown(this);
    }
}
