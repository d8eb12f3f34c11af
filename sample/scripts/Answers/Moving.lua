-- Moving, mounts, flight and automatic walks.
local Answers = require "Logic/Answers"

Answers.Always {
  IsPlayerLimitSpeed = false, UserFollowUseCaptainSpeed = false, GetTeamCaptainId = 0, CanUseQingGong = true, IsTriggered = true,
  IsQingGongMove1Triggered = false, IsQingGongMove2Triggered = false, CanAutoFly = false, CheckCanFly = false,
  CanAutoRide = false, IsMountOpen = true,
}

Answers.Ignore {
  "StopUserFollow", "EntityJumpStateChange", "OnUserRideMount", "OnUserRestMount", "OnMountJoystickClick", "ShowHudSkill",
  "StartTraffic", "OnClickArrowKey",
  "SetExecuteAction", "ClearExecuteAction", "FindingPathSuccess", "FindingPathError", "SetPathTrack", "ClearPathTrack",
  "OpenNPCFunc", "OpenClientNPC", "StopDialogAction", "SetAutoGatherStatus", "SetAutoGatherStatusByNickName", "StopTaskAutoTrack",
  "RecoverTaskAutoTrack", "CloseUICheckTaskAutoTrack",
}
