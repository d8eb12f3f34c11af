-- The first page for creating a character: the player chooses one of the classes, which all stand next to each other. CreateFacePanel is the second
-- page.
local Account = require "Logic/Account"
local Config = require "Logic/Config"
local Panels = require "Logic/Panels"
local Widgets = require "Logic/Widgets"
local words = require("Tables/Texts").create
local Genders = require("Tables/Names").EGenderType

local panel = Panels.New "CreatePlayerPanel"
local stage = NetManagerToLua

local STAND, GREET = 1, 2
local FIRST_WEAPON = 100

local widgets, is_open, is_aside

-- The second page adds the appearance.
local wish = { calling = 1, gender = Genders.EGender_Female }
panel.wish = wish

local function callings() return Config.Document("role_templete_cfg").player_info end

function panel.Template() return callings()[wish.calling] end

function panel.BornFashions(calling)
  local ids = {}
  for i, fashion in ipairs(calling.born_fashion) do ids[i] = fashion.id end
  return ids
end

function panel.FirstWeapon(calling) return FIRST_WEAPON + calling.style end

-- In tall windows only one character fits. The camera moves to the chosen one.
local function follow_choice()
  if not is_open then return end
  local goes_aside = wish.calling == 2 and Panels.WindowShape() < 1
  if goes_aside == is_aside then return end
  is_aside = goes_aside
  stage.PlayCreateRoleCameraAni(is_aside and "to_second" or "to_first")
end

local function choose_calling(index)
  wish.calling = index
  for i in ipairs(callings()) do widgets:Show("Calling/Calling" .. i .. "/Chosen", i == index) end
  widgets:Write("Calling/About", words.callings[index])
  stage.PlayChuangjueSimpleFsm(panel.Template().style, GREET)
  follow_choice()
end

local function choose_gender(gender)
  wish.gender = gender
  widgets:Show("Calling/Male/Chosen", gender == Genders.EGender_Male)
  widgets:Show("Calling/Female/Chosen", gender == Genders.EGender_Female)
  for _, calling in ipairs(callings()) do
    stage.CreateChuangjueInstance(calling.style, gender, panel.BornFashions(calling), panel.FirstWeapon(calling), STAND, "stand", 0, false)
  end
end

local function go_on() Panels.Open "CreateFacePanel" end

local function cancel()
  if #Account.roles == 0 then return Account.Leave() end
  stage.OnCancelCreateRole()
end

function panel.OnStart(pid)
  panel.pid = pid
  widgets = Widgets.Of(pid)
  widgets:WriteAll {
    ["Calling/Plaque/Text"] = words.title, ["Calling/Male/Text"] = words.male, ["Calling/Female/Text"] = words.female,
    ["Calling/Next/Text"] = words.next, ["Calling/Cancel/Text"] = words.cancel,
  }
  for i, calling in ipairs(callings()) do
    widgets:Write("Calling/Calling" .. i .. "/Text", calling.name)
    widgets:OnPress("Calling/Calling" .. i, function() choose_calling(i) end)
  end
  widgets:OnPress("Calling/Male", function() choose_gender(Genders.EGender_Male) end)
  widgets:OnPress("Calling/Female", function() choose_gender(Genders.EGender_Female) end)
  widgets:OnPress("Calling/Next", go_on)
  widgets:OnPress("Calling/Cancel", cancel)
end

function panel.OnShow()
  is_open, is_aside = true, false
  stage.ClearCreateFaceInstance()
  stage.LeaveCreateFaceState()
  stage.SetCreateRoleCameraActive(1)
  stage.RecoverCreateRoleCamera()
  choose_gender(wish.gender)
  choose_calling(wish.calling)
end

function panel.OnClose() is_open = false end

Panels.OnResize(follow_choice)
Panels.OnReturn(function() return is_open end, go_on)

-- The characters on their stands are also visible on other pages, so the click only counts while this one is open.
Events.Listen("pressed create_role", function(style)
  if not is_open then return end
  for i, calling in ipairs(callings()) do
    if calling.style == style then choose_calling(i) end
  end
end)

return panel
