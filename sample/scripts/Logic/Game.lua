-- The entry script: what the client tells it at the start and asks it in play.
Game = {}
CallMethodFromCS = {}

local managers = { "Logic/Settings", "Logic/Events" }
local told = {}

local function remember(name)
  return function(...) told[name] = { ... } end
end

for _, name in ipairs {
  "SetPlatForm", "SetBuildPlatformType", "SetVersion", "SetUpdateVersion", "SetNoticeUrl", "SetHotCodeVersion",
  "SetYoumiVoiceSwitch", "EnableCheckServiceRunning", "SetBackGroundStopLoginVideo", "OnInitOK", "MgrInitOK",
  "CheckRunningService", "OnSwitchServer", "ReturnLogin", "OnReConnect", "OnApplicationQuit",
} do
  Game[name] = remember(name)
end

function Game.Told(name) return told[name] end

function Game.GetManagerCount() return #managers end

function Game.InitMgrAsync(index) require(managers[index]) end

CallMethodFromCS.SetServerLimit = remember "SetServerLimit"
CallMethodFromCS.OnMiniClientInit = remember "OnMiniClientInit"
CallMethodFromCS.PreLoadCreatePlayerRes = remember "PreLoadCreatePlayerRes"
CallMethodFromCS.SetServerTime = remember "SetServerTime"
CallMethodFromCS.OnTryConnectGameService = remember "OnTryConnectGameService"
CallMethodFromCS.OnQuitGame = remember "OnQuitGame"
CallMethodFromCS.SilentlyLower = remember "SilentlyLower"
CallMethodFromCS.RecoverSetting = remember "RecoverSetting"

function CallMethodFromCS.GetGameModuleOptimize() return { false, true, false, 0, 90, true } end
function CallMethodFromCS.GetGameModuleOptimize1() return { false, true, true, true, 20000, true } end
function CallMethodFromCS.GetAutoConnectSocketErrors() return { 10053, 10054, 10060 } end
function CallMethodFromCS.IsSongshenServerEx() return false end
