namespace Client.Presentation;

/// <summary>Who changes the main camera. The client settings give each a number, and a higher one may take the camera over.</summary>
public enum EModifyCameraPriorityType
{
    EModifyCameraPriority_None = 0,
    EModifyCameraPriority_AI = 1,
    EModifyCameraPriority_Dialog = 2,
    EModifyCameraPriority_Fight = 3,
    EModifyCameraPriority_Skill = 4,
    EModifyCameraPriority_Special = 5,
}

/// <summary>Which angles a change leaves alone. The letters name the axes of the screen: X keeps the yaw, Y the pitch.</summary>
public enum EIgnoreAngleType
{
    EIgnoreAngle_None = 0,
    EIgnoreAngle_X = 1,
    EIgnoreAngle_Y = 2,
    EIgnoreAngle_All = 3,
}

/// <summary>Where a value comes from: it is kept, it is given, or it is the state's.</summary>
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
    /// <summary>It draws no layer, but still clears the screen and converts places between world and screen.</summary>
    Layers,

    /// <summary>The camera component is off, and another camera may take its place.</summary>
    Camera,

    /// <summary>The whole object is off, with all that it carries: the listener for sounds, the shake and the effects.</summary>
    Object,
}
