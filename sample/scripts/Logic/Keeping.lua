-- Data that the client stores with the character on the server, so that it is still there at the next login.
local Messages = require "Logic/Messages"
local Ids = require("Tables/Names").MessageIds

local Keeping = { data = {} }

-- Whether "data" belongs to the character in the world.
local is_known = false

function Keeping.Send() Messages.Send(Ids.MSGID_CORE_FRONT_DATA_REPORT, "PBMsgFrontDataReport", { front_data = Keeping.data }) end

local function find(name)
  for _, flag in ipairs(Keeping.data.flag_data and Keeping.data.flag_data.flag_info or {}) do
    if flag.module_name == name then return flag end
  end
end

-- Returns a text or nil.
function Keeping.Flag(name)
  local flag = find(name)
  return flag and flag.value
end

function Keeping.SetFlag(name, value)
  local flag = find(name)
  if not flag then
    flag = { module_name = name }
    Keeping.data.flag_data = Keeping.data.flag_data or { flag_info = {} }
    table.insert(Keeping.data.flag_data.flag_info, flag)
  end
  flag.value = tostring(value)
  Keeping.Send()
end

function Keeping.Init()
  Messages.Listen(Ids.MSGID_CORE_ENTER_GAMESCENE_RESPONSE, "PBMsgEnterGameSceneResponse", function(message)
    if not message.user_entity then return end

    -- After a lost connection, the server may have missed the latest changes.
    if is_known then return Keeping.Send() end
    Keeping.data, is_known = message.front_data or {}, true
  end)
  Events.Listen(Events.LOGGED_OUT, function() is_known = false end)
end

return Keeping
