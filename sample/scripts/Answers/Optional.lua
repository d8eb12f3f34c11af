-- Calls that scripts must switch on first, and those that the client offers but does not make yet.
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
