-- Runs first in every script state. It removes functions that give access to the machine, sets up modules, frame events, routines and vectors, and
-- returns the functions that the host calls. Script errors must not pass through host functions. So a host function that fails returns the mark
-- "failed" and the reason, and the wrappers below raise the error in the script.
local host, failed = ...

local ffi = require "ffi"
local error, find, format, loadstring, pairs, rawget, rawset, select, setmetatable, tonumber, tostring, type, xpcall =
  error, string.find, string.format, loadstring, pairs, rawget, rawset, select, setmetatable, tonumber, tostring, type, xpcall
local traceback, load = debug.traceback, load
local create, resume, status, yield = coroutine.create, coroutine.resume, coroutine.status, coroutine.yield

-- Scripts can't reach the ffi library, but it must stay in memory: closing the state still reads its tables.
local core = { ffi = ffi, long = ffi.typeof "int64_t", ulong = ffi.typeof "uint64_t" }

-- Errors ----------------------------------------------------------------------------------------------------------------

-- Adds the stack trace to an error. An error that has passed through the host already has one, and that one shows all callers.
local function explain(reason)
  if type(reason) ~= "string" then reason = tostring(reason) end
  if find(reason, "\nstack traceback:\n", 1, true) then return reason end
  return traceback(reason, 2)
end
core.explain = explain

-- Calling this makes sure that the stack has a hundred free places.
core.reserve = loadstring("local " .. ("_,"):rep(99) .. "_")

local function raise(reason)
  if find(reason, "\nstack traceback:\n", 1, true) then error(reason, 0) end
  error(reason, 3)
end

-- Each wrapper is compiled from text, so that the compiler can treat its host function as a constant.
local wrapper_text = {
  [0] = "local call, failed, raise = ... return function(...) local r, e = call(...) if r == failed then raise(e) end end",
  [1] = "local call, failed, raise = ... return function(...) local r, e = call(...) if r == failed then raise(e) end return r end",
  [2] = "local call, failed, raise = ... local function finish(r, ...) if r == failed then raise(...) end return r, ... end "
    .. "return function(...) return finish(call(...)) end",
}

local function wrap(call, results, name)
  return loadstring(wrapper_text[results], "=" .. name)(call, failed, raise)
end

local log, read = wrap(host.log, 0, "log"), wrap(host.read, 2, "read")

local function report(doing, reason)
  log(2, doing .. ": " .. reason)
end

-- Classes and objects of the host ---------------------------------------------------------------------------------------

-- calls: the host function for each method name; "results" holds its number of results (2 for two or more).
-- readers and writers: getters and setters of properties and fields. They take the object, or nil for static ones.
function core.class(name, calls, results, readers, writers, base)
  local class, wrapped_readers, wrapped_writers = {}, {}, {}
  local base_class, base_object = base and base.class, base and base.object

  local function operation(key)
    local found = rawget(class, key)
    if found ~= nil then return found end
    local call = calls[key]
    if call == nil then return nil end
    found = wrap(call, results[key], name .. "." .. key)
    rawset(class, key, found)
    return found
  end

  local function accessor(wrapped, plain, key, count)
    local found = wrapped[key]
    if found == nil and plain[key] ~= nil then
      found = wrap(plain[key], count, name .. "." .. tostring(key))
      wrapped[key] = found
    end
    return found
  end

  setmetatable(class, {
    __index = function(_, key)
      local found = operation(key)
      if found ~= nil then return found end
      local reader = accessor(wrapped_readers, readers, key, 1)
      if reader then return reader(nil) end
      if base_class then return base_class[key] end
    end,
    __newindex = function(_, key, value)
      local writer = accessor(wrapped_writers, writers, key, 0)
      if writer then writer(nil, value) else rawset(class, key, value) end
    end,
    __tostring = function() return name end,
    __metatable = false,
  })

  local object = { __metatable = false, __gc = host.release, __tostring = wrap(host.text, 1, "tostring") }

  function object.__index(self, key)
    local reader = accessor(wrapped_readers, readers, key, 1)
    if reader then return reader(self) end
    local found = operation(key)
    if found ~= nil then return found end
    if base_object then return base_object.__index(self, key) end
  end

  function object.__newindex(self, key, value)
    local writer = accessor(wrapped_writers, writers, key, 0)
    if writer then return writer(self, value) end
    if base_object then return base_object.__newindex(self, key, value) end
    error(format("%s has no member '%s' that can be set", name, tostring(key)), 2)
  end

  -- A name such as "LuaFramework.PanelManager" puts the class into the global table LuaFramework.
  local place, last = _G, name
  for part, rest in name:gmatch "([^.]+)%.()" do
    if rawget(place, part) == nil then rawset(place, part, {}) end
    place, last = rawget(place, part), name:sub(rest)
  end
  if name ~= "" then rawset(place, last, class) end

  return { class = class, object = object }
end

-- The script values of host objects, by slot number. They are weak, so that values that no script uses can be collected.
core.objects = setmetatable({}, { __mode = "v" })

-- Vectors ---------------------------------------------------------------------------------------------------------------

local vector = {}
vector.__index = vector

function vector.New(x, y, z) return setmetatable({ x = x or 0, y = y or 0, z = z or 0 }, vector) end
function vector.__add(a, b) return vector.New(a.x + b.x, a.y + b.y, a.z + b.z) end
function vector.__sub(a, b) return vector.New(a.x - b.x, a.y - b.y, a.z - b.z) end
function vector.__unm(a) return vector.New(-a.x, -a.y, -a.z) end
function vector.__eq(a, b) return a.x == b.x and a.y == b.y and a.z == b.z end
function vector.__tostring(a) return format("(%g, %g, %g)", a.x, a.y, a.z) end

function vector.__mul(a, b)
  if type(a) == "number" then a, b = b, a end
  return vector.New(a.x * b, a.y * b, a.z * b)
end

Vector3 = vector
core.vector = vector

-- Frame events ----------------------------------------------------------------------------------------------------------

-- A handler that is added while the event runs is first called in the next frame. One that is removed isn't called any more.
local function frame_event(name)
  local handlers, event = {}, {}

  function event:Add(func, owner)
    if type(func) ~= "function" then error(name .. ":Add needs a function", 2) end
    local list = {}
    for i = 1, #handlers do list[i] = handlers[i] end
    list[#list + 1] = { func = func, owner = owner }
    handlers = list
  end

  function event:Remove(func, owner)
    local list = {}
    for i = 1, #handlers do
      local handler = handlers[i]
      if handler.func == func and handler.owner == owner then handler.removed = true else list[#list + 1] = handler end
    end
    handlers = list
  end

  local function run()
    local list = handlers
    for i = 1, #list do
      local handler = list[i]
      if not handler.removed then
        local ok, reason
        if handler.owner == nil then ok, reason = xpcall(handler.func, explain) else ok, reason = xpcall(handler.func, explain, handler.owner) end
        if not ok then report("a handler of " .. name, reason) end
      end
    end
  end

  return event, run
end

local run_update, run_late_update
UpdateBeat, run_update = frame_event "UpdateBeat"
LateUpdateBeat, run_late_update = frame_event "LateUpdateBeat"
FixedUpdateBeat, core.fixed_update = frame_event "FixedUpdateBeat"
core.late_update = run_late_update

-- Routines --------------------------------------------------------------------------------------------------------------

local routines, now = {}, 0

local function step(routine, ...)
  local ok, wait = resume(routine.thread, ...)
  if not ok then
    routine.stopped = true
    report("a script routine", traceback(routine.thread, tostring(wait)))
  elseif status(routine.thread) == "dead" then
    routine.stopped = true
  else
    -- Scripts can also yield something else than a time. They continue in the next frame then.
    routine.due = now + (tonumber(wait) or 0)
  end
end

-- Runs the function until its first wait, and continues it in later frames.
function StartRoutine(func, ...)
  local routine = { thread = create(func), due = 0 }
  step(routine, ...)
  if not routine.stopped then routines[#routines + 1] = routine end
  return routine
end

function StopRoutine(routine)
  if routine then routine.stopped = true end
end

function WaitForSeconds(seconds) yield(seconds) end
function WaitForNextFrame() yield(0) end

function core.update(time)
  now = time
  run_update()
  local count, kept = #routines, 0
  for i = 1, count do
    local routine = routines[i]
    if not routine.stopped and routine.due <= now then step(routine) end
  end
  -- Routines that were started during the steps above are at the end of the list and stay there.
  for i = 1, #routines do
    local routine = routines[i]
    routines[i] = nil
    if not routine.stopped then
      kept = kept + 1
      routines[kept] = routine
    end
  end
end

-- Modules and chunks ----------------------------------------------------------------------------------------------------

local function load_file(name)
  local text, chunk = read(name)
  if not text then return nil, "\n\tno script '" .. name .. "'" end
  local func, reason = loadstring(text, chunk)
  if not func then error(reason, 0) end
  return func
end

local preload = package.preload
package.loaders = {
  function(name) return preload[name] or "\n\tno module '" .. name .. "' of the host" end,
  function(name)
    local func, reason = load_file(name)
    return func or reason
  end,
}

function loadfile(name)
  local func, reason = load_file(name)
  if func then return func end
  return nil, reason
end

function dofile(name)
  local func = load_file(name)
  if not func then error("no script '" .. tostring(name) .. "'", 2) end
  return func()
end

core.run_file = dofile
core.require = require

-- With mode "t" compiled scripts are refused.
function core.run_text(text, chunk, mode)
  local func, reason = load(text, chunk, mode)
  if not func then error(reason, 0) end
  func()
end

function print(...)
  local parts = {}
  for i = 1, select("#", ...) do parts[i] = tostring((select(i, ...))) end
  log(0, table.concat(parts, "\t"))
end

-- Compiling ------------------------------------------------------------------------------------------------------------

-- Reserves all memory for compiled code at once. If there is no free memory near the library, compiling is switched off, because trying again and
-- again would cost more than it saves.
require "jit.opt".start("sizemcode=512", "maxmcode=512")
for _ = 1, 1000 do end
if not require "jit.util".traceinfo(1) then
  jit.off()
  log(1, "scripts run without being compiled: there is no free memory near the script library")
end

-- What scripts may reach ------------------------------------------------------------------------------------------------

-- Only the host may load compiled scripts: a manipulated one could write anywhere in memory.
function _G.loadstring(text, chunk) return load(text, chunk, "t") end
function _G.load(text, chunk, _, env)
  if env == nil then return load(text, chunk, "t") end
  return load(text, chunk, "t", env)
end

-- The metatables of native objects describe their memory and contain their finalizers, so scripts get only a copy without these.
local getmetatable = getmetatable
function _G.getmetatable(value)
  local found = getmetatable(value)
  if type(value) ~= "userdata" or type(found) ~= "table" then return found end
  local copy = {}
  for key, member in pairs(found) do
    if key ~= "__gc" and member ~= found then copy[key] = member end
  end
  return copy
end

-- Functions that call back into scripts use the native stack, and LuaJIT doesn't check whether that is full.
local has_room = host.room
local function guarded(func)
  return function(...)
    if not has_room() then error("stack overflow", 2) end
    return func(...)
  end
end
string.gsub, table.sort, _G.load = guarded(string.gsub), guarded(table.sort), guarded(_G.load)
coroutine.create, coroutine.wrap = guarded(create), guarded(coroutine.wrap)
create = coroutine.create

local registry = debug.getregistry()
local function guard(name, module)
  if name == "lpeg" then module.match = guarded(module.match) end

  -- With setfd a socket could take over any open file or connection of the process.
  if name == "socket.core" then
    for _, class in pairs { "tcp{master}", "tcp{client}", "tcp{server}", "udp{connected}", "udp{unconnected}" } do registry[class].__index.setfd = nil end
  end
  return module
end

function core.guard_module(name) guard(name, package.loaded[name]) end

function core.guard_preload(name)
  local open = preload[name]
  preload[name] = function(...) return guard(name, open(...)) end
end

core.debug = debug
local getinfo = debug.getinfo
debug = { traceback = traceback }

-- Leaves out the function itself, because some functions on the stack belong to the host.
function debug.getinfo(of, what)
  if type(of) == "number" then of = of + 1 end
  local info = getinfo(of, what)
  if info then info.func = nil end
  return info
end

os = { clock = os.clock, date = os.date, difftime = os.difftime, time = os.time }
jit = { arch = jit.arch, os = jit.os, version = jit.version, version_num = jit.version_num, status = jit.status }
io, newproxy = nil, nil
package.loadlib, package.searchpath, package.path, package.cpath = nil, nil, "", ""

local loaded = package.loaded
for _, name in pairs { "ffi", "io", "jit.opt", "jit.util", "jit.profile", "string.buffer" } do loaded[name], preload[name] = nil, nil end
loaded.debug, loaded.os, loaded.jit = debug, os, jit

return core
