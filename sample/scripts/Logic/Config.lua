-- The rows and documents of the configuration. Each is only read once.
local pb = require "pb"
local type_indexes = require "Tables/TypeIndexes"

local Config = {}

local rows, documents = {}, {}

-- Returns nil if there is no such row.
function Config.Row(class, id)
  rows[class] = rows[class] or {}
  if rows[class][id] == nil then
    local bytes = LuaHelper.GetGameConfigManager().GetISheetData(type_indexes[class], id)
    rows[class][id] = bytes and pb.decode(class, bytes) or false
  end
  return rows[class][id] or nil
end

function Config.Document(name)
  if not documents[name] then
    local class, bytes = LuaHelper.GetGameConfigManager().GetXMLData(name)
    documents[name] = pb.decode(class, bytes)
  end
  return documents[name]
end

return Config
