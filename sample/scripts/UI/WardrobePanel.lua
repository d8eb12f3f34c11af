-- Lets the player try on clothes on a copy of the character. The copy is on the wardrobe's own stage or at the player's place in the world.
local Deeds = require "Logic/Deeds"
local Messages = require "Logic/Messages"
local Panels = require "Logic/Panels"
local Stages = require "Logic/Stages"
local Ids = require("Tables/Names").MessageIds
local Host = CallHostFromLua

local PERSON_CAMERA, MOUNT_CAMERA, TAIL_PART, FOX_TAIL = 1, 4, 1, 2

-- The angle at which the copy shows its back.
local SHOWS_TAIL = 130
local FIRST_ROBE, FIRST_HAIR, CHOICES = 1001, 2001, 3

-- How far the player's feet can be above the ground if the copy is to stand there.
local FOOTING = 0.5

-- The part of a robe or of the hair that players can dye.
local COAT_PART = 1

-- Robe and hair are numbers from 0. The others are 1 while they are worn.
local look = {}
local is_outdoors = false

-- Each character starts with what it is wearing.
local function begin_with_own_clothes()
  if look.owner == World.user_id then return end
  is_outdoors = false
  local robe, hair, head = unpack(World.User().fashion_view.show_data)
  look = {
    owner = World.user_id, robe = robe.id - FIRST_ROBE, hair = hair.id - FIRST_HAIR, head = head.id,
    wings = 0, wreath = 0, tail = 0, deer = 0,
  }
end

local function fashions() return { FIRST_ROBE + look.robe, FIRST_HAIR + look.hair, look.head } end

-- The player puts on the chosen robe and hair. Parts that were already worn keep their colour.
local function keep()
  local worn = World.User().fashion_view
  local view = { show_data = {}, figure_data = worn.figure_data }
  for i, id in ipairs(fashions()) do
    local old = worn.show_data[i]
    view.show_data[i] = old and old.id == id and old or { id = id }
  end
  local request = { fashion_view = view }
  Messages.Ask(Ids.MSGID_FASHION_CHANGE_FACE_REQUEST, "PBMsgFashionChangeFaceRequest", request, "PBMsgFashionChangeFaceResponse", function(answer)
    -- After a lost connection, the server tells what the player wears.
    if not answer then return end
    local is_worn = answer.return_code == 0
    if is_worn then World.User().fashion_view = view end
    MsgCodePanel.Tell(is_worn and "You wear this robe and hair now" or "That can't be worn now")
  end)
end

local function ride()
  Host.OnWardrobeMountChange(look.deer, 0, true)
  if is_outdoors then return Host.StartSimpleCamera(look.deer, true, false) end
  if look.deer > 0 then Host.SetWardrobeMountCameraParam(MOUNT_CAMERA, look.deer, 0) else Host.SetWardrobeCameraParam(PERSON_CAMERA, 0) end
  Host.OnWardrobeSetPlayerRotate(0, 1.2, 0, 1, 2.4)
end

-- The copy can't fly or swim.
local function stands_on_ground()
  if EntityManagerToLua.GetEntitySwim(World.user_id) == 1 then return false end
  local x, y, z = Host.GetEntityPosition(World.user_id)
  return y - EntityManagerToLua.GetTargetPositionY(World.scene_id, x, y + FOOTING, z) < FOOTING
end

local function set_up()
  begin_with_own_clothes()
  is_outdoors = is_outdoors and stands_on_ground()
  Host.InitDardrobeScene(is_outdoors)
  if is_outdoors then
    Host.InitWardrobeLight ""
    Host.SetShadowRenderEnabled(1)
    Host.AddCameraInfo(5.5, 10)
    Host.AddCameraInfo(8, 12)
  end
  Host.CreateWardrobePlayerEntity(0, fashions(), look.wings, 0, 0, 0, look.wreath, 0, 0, look.tail * FOX_TAIL)
  ride()
end

local panel = Stages.NewPanel("WardrobePanel", set_up)

function panel.OnClose() Deeds.Tell "left the wardrobe" end

function panel.AddButtons()
  local function cycle(button, choices, apply)
    local key = button:lower()
    panel.OnPress("Try/" .. button, function()
      look[key] = (look[key] + 1) % choices
      apply(look[key])
      Deeds.Tell("tried on", button)
    end)
  end
  local function dress()
    local tried, worn = fashions(), World.User().fashion_view.show_data
    Host.OnWardrobeFashionChange(tried)

    -- Parts that the player is wearing get their dyed colour back.
    Stages.EachDye(function(slot, color)
      if tried[slot] == worn[slot].id then Host.SetWardrobeInstanceElementMatColor(slot, COAT_PART, color.r, color.g, color.b) end
    end)
  end
  cycle("Robe", CHOICES, dress)
  cycle("Hair", CHOICES, dress)
  cycle("Wings", 2, Host.OnWardrobeWingChange)
  cycle("Wreath", 2, Host.OnWardrobeHeadDressChange)
  cycle("Tail", 2, function(worn)
    Host.OnWardrobePartDressChange(TAIL_PART, worn * FOX_TAIL)
    if not is_outdoors and look.deer == 0 then Host.SetWardrobePlayerForward(0, worn * SHOWS_TAIL, 0) end
  end)
  cycle("Deer", 2, ride)
  panel.OnPress("Try/Keep", keep)
  panel.OnPress("Try/Place", function()
    if not is_outdoors and not stands_on_ground() then return MsgCodePanel.Say "Outdoors you need firm ground under your feet" end
    is_outdoors = not is_outdoors
    set_up()
  end)
  for _, show in ipairs { "Collection", "Beast", "Hero", "Steed", "Party", "Wedding", "PetBattle" } do
    panel.OnPress("Shows/" .. show, function() Panels.Open(show .. "Panel") end)
  end
end

Events.Listen(Events.CONNECTED_AGAIN, function()
  if LuaFramework.PanelManager.IsPanelVisible("WardrobePanel", 1) then set_up() end
end)
