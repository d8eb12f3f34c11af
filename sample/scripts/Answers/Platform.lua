-- Voice chat and the platform SDK.
local Answers = require "Logic/Answers"

Answers.Always {
  GetUserBangPaiID = 0, GetUserBangPaiTitle = 0, GetTeamID = 0,
}

Answers.Ignore {
  "OnJoinRoomComplete", "OnRoomMemberVoiceChange", "OnMicState", "BeginRecording", "OnSpeechToText", "OnPlayRecordFilComplete",
  "AnchorDataCallBack", "AllSpeakAnchorListCallBack",
  "SetSDKLoginState", "OnCloseSDKWindows", "OnAppConfig", "ShowAppropriateIconUrl", "ProductDetail", "OnSdkPayPC",
  "OnCustomHeadUploaded", "OnPraiseStatus", "OnUpImage", "OnGetAward", "OnVivoGameCenter", "OnInitTradeSuc", "OnInitTradeFail",
  "OnTradeSucInfo", "OnTradeFailInfo", "OnHandleReceiverData", "ConfirmItemSuc", "ConfirmItemFail", "RefuseItemSuc",
  "RefuseItemFail", "TakeBackRoleSuc", "TakeBackRoleFail", "TakeBackCommoditySuc", "TakeBackCommodityFail",
}
