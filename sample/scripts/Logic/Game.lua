-- The first script: the client loads it and then calls the functions in the table "Game".
require "Logic/Answers"

Game = { versions = {} }

function Game.SetPlatForm(platform) Game.platform = platform end
function Game.SetBuildPlatformType(name) Game.build = name end
function Game.SetVersion(application, resources, tables)
  Game.versions = { application = application, resources = resources, tables = tables }
end
function Game.SetUpdateVersion() end
function Game.SetNoticeUrl() end
function Game.SetHotCodeVersion(version) Game.versions.scripts = version end
function Game.SetYoumiVoiceSwitch() end
function Game.SetSteamSDK() end
function Game.EnableCheckServiceRunning() end
function Game.SetBackGroundStopLoginVideo() end

local managers = require("Logic/Contents").managers

function Game.OnInitOK() end
function Game.GetManagerCount() return #managers end
function Game.InitMgrAsync(index) require(managers[index]).Init() end
function Game.MgrInitOK() end

function Game.CheckRunningService() end
function Game.OnSwitchServer() end
function Game.OnReConnect() Events.Tell(Events.CONNECTION_BROKE) end
function Game.ReturnLogin() Events.Tell(Events.LOGGED_OUT) end
function Game.OnChangeScene() Events.Tell(Events.SCENE_LEFT) end
function Game.OnApplicationQuit() end
