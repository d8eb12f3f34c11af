-- Short functions for the widgets of a panel. Each widget is named by its path in the panel.
local Kinds = require("Tables/Names").UIControlType
local PanelManager = LuaFramework.PanelManager
local FAINT = 0.4

local Widgets = {}
Widgets.__index = Widgets

function Widgets.Of(pid) return setmetatable({ pid = pid, ids = {} }, Widgets) end

function Widgets:Id(kind, place)
  local key = kind .. place
  local id = self.ids[key]
  if not id then
    id = PanelManager.GetPanelComponent(self.pid, kind, place)
    if id < 0 then error("the panel has no " .. place) end
    self.ids[key] = id
  end
  return id
end

function Widgets:Write(place, text) PanelManager.SetTextValue(self.pid, self:Id(Kinds.UI_Text, place), text) end

-- Sets several texts: { path = text }.
function Widgets:WriteAll(texts)
  for place, text in pairs(texts) do self:Write(place, text) end
end

function Widgets:Show(place, is_shown) PanelManager.SetActive(self.pid, self:Id(Kinds.UI_GameObject, place), Kinds.UI_GameObject, is_shown and 1 or 0) end

function Widgets:OnPress(place, action)
  PanelManager.ButtonAddClick(self.pid, self:Id(Kinds.UI_Button, place), action)
end

-- The button's picture is faded automatically, but its text isn't.
function Widgets:Allow(place, is_allowed)
  PanelManager.SetButtonInteractable(self.pid, self:Id(Kinds.UI_Button, place), is_allowed)
  PanelManager.SetCanvasGroupAlpha(self.pid, self:Id(Kinds.UI_RectTransform, place .. "/Text"), is_allowed and 1 or FAINT)
end

function Widgets:Read(place) return PanelManager.GetInputFieldValue(self.pid, self:Id(Kinds.UI_InputField, place)) end

function Widgets:Fill(place, text) PanelManager.SetInputFieldValue(self.pid, self:Id(Kinds.UI_InputField, place), text) end

function Widgets:Focus(place) PanelManager.FocusInputField(self.pid, self:Id(Kinds.UI_InputField, place)) end

function Widgets:OnTyped(place, action) PanelManager.OnInputValueChanged(self.pid, self:Id(Kinds.UI_InputField, place), action) end

function Widgets:Limit(place, length) PanelManager.SetInputLimit(self.pid, self:Id(Kinds.UI_InputField, place), length) end

return Widgets
