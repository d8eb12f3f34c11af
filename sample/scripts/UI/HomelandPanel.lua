-- The tools of the homeland. Clicking a tool a second time puts it away.
local Account = require "Logic/Account"
local Deeds = require "Logic/Deeds"
local Flight = require "Logic/Flight"
local Homeland = require "Logic/Homeland"
local Keeping = require "Logic/Keeping"
local Messages = require "Logic/Messages"
local Panels = require "Logic/Panels"
local Riding = require "Logic/Riding"
local Widgets = require "Logic/Widgets"
local Ids = require("Tables/Names").MessageIds

local panel = Panels.New "HomelandPanel"

local PLANKS, LANTERN_POST, SCARECROW, WALLPAPER = 4, 4802, 4803, 4805
local AIR, NO_WALL = 0, 2
local SECONDS_TO_ANSWER = 1
local FREE_HINT = "Click a building to move it, or drag the ground to look around"
local CHOSEN_HINT = "Drag it, or click where it should stand"
local TAKE_DOWN = { text = "Take it down for good?", yes = "Take it down", no = "Let it stand" }

-- "slot" is where the server expects the item in the bag.
local tools = {
  Planks = { slot = 1, thing = PLANKS },
  Lantern = { slot = 2, thing = LANTERN_POST },
  Scarecrow = { slot = 3, thing = SCARECROW, hint = "It sows plants where bare soil is marked green" },
  Wallpaper = { slot = 4, thing = WALLPAPER },
}
local widgets, held, builds

-- The cells in which the player has placed things, with eight digits for each. They can be taken back in reverse order, even after the next login.
-- The length is limited, because everything that is stored with the character must fit into one message.
local LAID, CELL_DIGITS, MOST_DIGITS = "laid", 8, 12000
local function laid() return Keeping.Flag(LAID) or "" end

local function hold(tool)
  -- The carried object would overlap with the mount or its rider.
  if tool and Riding.IsOnDeer() then Riding.Dismount() end
  if tool or held then Homeland.Carry(tool and tool.thing or 0) end
  held = tool
  if tool and tool.hint then MsgCodePanel.Say(tool.hint) end

  -- The player's name would cover the place where the object will be put.
  HeadPanel.ShowOwn(not tool)
  for name, other in pairs(tools) do widgets:Show("Carrying/" .. name .. "/Held", other == tool) end
  for _, place in ipairs { "Aim/Dot", "Carrying/Undo", "Carrying/Put" } do widgets:Show(place, tool) end
  widgets:Show("Carrying/Turn", tool and tool ~= tools.Planks)
  widgets:Show("Carrying/Build", not tool)
end

-- While the server decides about the selected buildings, they must stay selected.
local function allow_changes()
  if not widgets then return end
  for _, button in ipairs { "Turn", "Keep", "Return", "Store", "Leave" } do widgets:Allow("Building/Chosen/" .. button, not Homeland.IsKeeping()) end
end

local function show_chosen(is_any)
  if not widgets then return end
  for _, button in ipairs { "Turn", "Keep", "Return", "Store" } do widgets:Show("Building/Chosen/" .. button, is_any) end
  widgets:Show("Building/New", not is_any)
  widgets:Write("Building/Hint", is_any and CHOSEN_HINT or FREE_HINT)
end

-- If the pointer isn't on the homeland's ground or is too far away, the client puts nothing down and doesn't report it. So a message is shown if
-- nothing happens for a while.
local silence
local function end_silence()
  if silence then NetManagerToLua.ScheduleCancel(silence) end
  silence = nil
end

-- The cell that was filled since "Put" was last pressed.
local filled

local function put()
  if CallHostFromLua.IsUserJumping() then return MsgCodePanel.Say "Land first" end
  filled = nil
  end_silence()
  silence = NetManagerToLua.ScheduleIn(SECONDS_TO_ANSWER, function()
    silence = nil
    if held and Account.IsConnected() and not MsgCodePanel.IsSaying() then MsgCodePanel.Say "Aim at the ground near you, on your own land" end
  end)
  EntityManagerToLua.PutCube(held.slot)
end

local function take_back()
  local cell = laid():sub(-CELL_DIGITS)
  local x, y, z = cell:match "(%d%d%d)(%d%d)(%d%d%d)"
  if not x then return MsgCodePanel.Say "There is nothing to take back" end
  Keeping.SetFlag(LAID, laid():sub(1, -CELL_DIGITS - 1))
  local emptied = { x = tonumber(x), y = tonumber(y), z = tonumber(z), block = AIR }
  Messages.Ask(Ids.MSGID_CHUNK_BLOCK_CHANGE_REQUEST, "PBMsgChunkBlockChangeRequest", emptied, "PBMsgChunkBlockChangeResponse", function(answer)
    -- Without an answer, it probably still stands there.
    if not answer then return Keeping.SetFlag(LAID, laid() .. cell) end
    if answer.return_code == 0 then MsgCodePanel.Say "It is taken back" end
  end)
end

-- In building mode, the player's character can't be moved, so its controls are hidden.
local function show_controls(is_shown)
  Panels.LookAway(not is_shown)
  HeadPanel.ShowOwn(is_shown)
  MainInterfacePanel.ShowControls(is_shown)
  CallHostFromLua.OnMainWindowPanelHideEvent(is_shown and "" or "PRo_Rocker,false;skillbar_panel,false")
end

local function switch_mode(is_building)
  hold(nil)
  builds = is_building
  Homeland.SetBuilding(is_building)
  widgets:Show("Aim", not is_building)
  widgets:Show("Carrying", not is_building)
  widgets:Show("Building", is_building)
  show_chosen(false)
  show_controls(not is_building)
end

-- The camera of the building mode starts at the player, who must be on the ground and stand still.
local function begin_building()
  if Riding.MustDriveOn() then return end
  if Flight.IsAloft() then return MsgCodePanel.Say "Land first" end
  switch_mode(true)
end

function panel.OnStart(pid)
  panel.pid = pid
  widgets = Widgets.Of(pid)
  for name, tool in pairs(tools) do
    widgets:OnPress("Carrying/" .. name, function()
      if Riding.MustDriveOn() then return end
      hold(held ~= tool and tool or nil)
      if held then Deeds.Tell("took up", name) end
    end)
  end
  widgets:OnPress("Carrying/Turn", function() EntityManagerToLua.PreviewObjectRotate() end)
  widgets:OnPress("Carrying/Undo", take_back)
  widgets:OnPress("Carrying/Put", put)
  widgets:OnPress("Carrying/Build", begin_building)
  for _, deed in ipairs { "Turn", "Keep", "Return" } do widgets:OnPress("Building/Chosen/" .. deed, Homeland[deed]) end
  widgets:OnPress("Building/Chosen/Store", function() QuestionPanel.Ask(TAKE_DOWN, Homeland.Store) end)
  widgets:OnPress("Building/Chosen/Leave", function() switch_mode(false) end)
  for name, item in pairs(Homeland.items) do
    widgets:OnPress("Building/New/" .. name, function() Homeland.Add(item) end)
  end
  widgets:OnPress("Building/View/Nearer", function() Homeland.Look(-5, 0) end)
  widgets:OnPress("Building/View/Farther", function() Homeland.Look(5, 0) end)
  widgets:OnPress("Building/View/Around", function() Homeland.Look(0, 45) end)
end

function panel.Holds(name) return held ~= nil and held == tools[name] end

function panel.PutToolsAway()
  if not widgets then return end
  if builds then switch_mode(false) else hold(nil) end
end

function panel.OnRemove()
  if builds then show_controls(true) else HeadPanel.ShowOwn(true) end
  widgets, held, builds = nil, nil, false
end

-- Called when the client has ended the building mode by itself. After reconnecting, the player's new entity also holds no tool any more.
local function stop_building()
  if builds and widgets then switch_mode(false) end
end
Events.Listen(Events.SCENE_LEFT, stop_building)
Events.Listen(Events.CONNECTION_BROKE, stop_building)
for _, parted in ipairs { Events.SCENE_LEFT, Events.CONNECTION_BROKE, Events.LOGGED_OUT } do Events.Listen(parted, end_silence) end
Events.Listen(Events.CONNECTED_AGAIN, function()
  if widgets and held then hold(nil) end
end)

Events.Listen(Homeland.CHOSEN, show_chosen)
Events.Listen(Messages.CHANGED, allow_changes)
Events.Listen(Deeds.DONE, function(deed)
  if held and (deed == "mounted" or deed == "got on" or deed == "used a skill") then hold(nil) end
end)
Messages.Listen(Ids.MSGID_CHUNK_PUT_BLOCK_RESPONSE, "PBMsgChunkPutBlockResponse", function(message)
  end_silence()
  local cell = ("%03d%02d%03d"):format(message.x, message.y, message.z)
  if message.return_code ~= 0 then
    -- The player has pressed "Put" twice before the first answer. What stands there is what they wanted.
    if cell == filled then return end
    return MsgCodePanel.Say(message.return_code == NO_WALL and "Wallpaper needs a wall" or "Something stands there")
  end
  filled = cell
  Keeping.SetFlag(LAID, (laid() .. cell):sub(-MOST_DIGITS))

  -- Planks are visible immediately. Other things look the same as in the player's hand until the player moves, so a message tells that they were
  -- placed.
  if held ~= tools.Planks then MsgCodePanel.Say "It stands there now" end
end)

return panel
