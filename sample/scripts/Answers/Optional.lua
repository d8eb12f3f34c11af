-- Functions that the client only calls when scripts have switched them on, and those that it doesn't call yet.
local Answers = require "Logic/Answers"

Answers.Always {
  GetUserLevel = 0, GetUserVipLevel = 0, GetUserAttackSpeed = 1, GetUserSkillSpeed = 1, GetYuanBao = 0, IsUserGather = false,
  IsFunctionNPC = 0, HasNpcFunction = 0, IsInUnrealPetSlotCD = false, GetVizovaSimpleAniFsm = {}, GetMemoryCount = 0,
  GMConsoleIsActive = false,
}

Answers.Ignore {
  "OnJoystickMoveSta", "OnJoystickMoveEnd", "DoJoystickMoveEnd", "OnStopFindingPath", "UseSkillBySlot", "MoveCallBack",
  "CameraAngleChange", "OnCameraTweenComplete", "UseSkillByHand",
  "KeyControllerGM", "RecoverCurColorGrading", "RecoverCurMotionBlur", "PauseTaskAutoTrack", "OpenClickSelectPanel",
  "WardrobeMountBuildEnd", "OpenNPC", "HideHead",
}
