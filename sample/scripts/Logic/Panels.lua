-- The tables in which the panels' scripts live, each by the name of its panel.
local Panels = {}

-- Panels that only have to be there.
local silent = {
  "ConnectingPanel", "CreatePlayerPanel", "HeadNamePanel", "HeadPanel", "LoginPanel", "MainInterfacePanel", "MainWindowPanel", "MsgCodePanel",
  "PowerSavingPanel", "ScreenEffectPanel", "ScreenFxPanel", "SelectPlayerPanel",
}

-- A new panel table. A panel's script puts its own functions over these.
function Panels.New(name)
  local panel = {}
  function panel.OnStart(pid) panel.pid = pid end
  function panel.OnShow() end
  function panel.OnClose() end
  function panel.OnRemove() end
  function panel.OnClickCloseBtn() end
  function panel.AddBackspaceParams() end
  _G[name] = panel
  return panel
end

function Panels.Init()
  for _, name in ipairs(silent) do Panels.New(name) end
end

return Panels
