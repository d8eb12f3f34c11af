-- Which scripts the game is made of. One name a line, so that additions never get in each other's way.
return {
  -- Files in "Answers"
  answers = {
    "Connection",
    "Cutscenes",
    "Entities",
    "Fights",
    "Graphics",
    "Hud",
    "Interface",
    "Moving",
    "NamePlates",
    "Optional",
    "Pets",
    "Platform",
    "Roles",
    "Scenes",
    "Start",
    "Updates",
  },
  -- Modules with an "Init", made one in each frame in this order
  managers = {
    "Logic/Events",
    "Logic/Settings",
    "Logic/Panels",
    "Logic/Account",
    "Logic/World",
    "Logic/Flight",
    "Logic/Riding",
    "Logic/Homeland",
    "Logic/Stages",
  },
  -- Panels with a script in "UI"
  panels = {
    "LoginPanel",
    "SelectPlayerPanel",
    "CreatePlayerPanel",
    "MainInterfacePanel",
    "BagPanel",
    "ItemPanel",
    "ShopPanel",
    "NoticePanel",
    "TavernPanel",
    "AlbumPanel",
    "CinemaPanel",
    "CinemaCaptionPanel",
    "QTE1Panel",
    "WorkshopPanel",
    "HomelandPanel",
    "MsgCodePanel",
    "MenuPanel",
    "WardrobePanel",
    "CollectionPanel",
    "StagePanels",
  },
  -- Panels that are open while the player is in the world
  world_panels = {
    "MainInterfacePanel",
  },

  -- Panels that only have to be there; a script of the same name takes their place
  silent_panels = {
    "CinemaLoadingPanel",
    "ConnectingPanel",
    "HeadNamePanel",
    "HeadPanel",
    "MainWindowPanel",
    "PowerSavingPanel",
    "ScreenEffectPanel",
    "WaitChangeScenePanel",
    "ScreenFxPanel",
  },
}
