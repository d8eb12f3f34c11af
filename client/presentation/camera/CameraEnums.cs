namespace Client.Presentation;

/// <summary>
/// The reasons for changing the main camera. The client settings give each a priority. A change with a higher priority replaces the running one.
/// </summary>
public enum EModifyCameraPriorityType
{
    EModifyCameraPriority_None = 0,
    EModifyCameraPriority_AI = 1,
    EModifyCameraPriority_Dialog = 2,
    EModifyCameraPriority_Fight = 3,
    EModifyCameraPriority_Skill = 4,
    EModifyCameraPriority_Special = 5,
}

/// <summary>Which angles a change doesn't affect. The letters are the axes of the screen: X keeps the yaw, Y the pitch.</summary>
public enum EIgnoreAngleType
{
    EIgnoreAngle_None = 0,
    EIgnoreAngle_X = 1,
    EIgnoreAngle_Y = 2,
    EIgnoreAngle_All = 3,
}

/// <summary>Where a new value comes from: the current value is kept, the caller gives one, or the state's is used.</summary>
public enum EModifyParamType
{
    EModifyParam_None = 0,
    EModifyParam_Set = 1,
    EModifyParam_Def = 2,
}

/// <summary>The only direction in which the player may drag the view.</summary>
public enum ELimitCameraDirType
{
    ELimitCameraDir_None = 0,
    ELimitCameraDir_Up = 1,
    ELimitCameraDir_Down = 2,
    ELimitCameraDir_Left = 3,
    ELimitCameraDir_Right = 4,
}

/// <summary>Which part of the main camera is switched off while something hides the world.</summary>
public enum EWorldRest
{
    /// <summary>The camera draws no layers. It still clears the screen, and positions can still be converted between world and screen.</summary>
    Layers,

    /// <summary>The camera component is disabled, so that another camera can be used instead.</summary>
    Camera,

    /// <summary>The camera's object is switched off, including its audio listener, its shake and its effects.</summary>
    Object,
}
