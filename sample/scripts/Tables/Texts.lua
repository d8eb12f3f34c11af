-- What the panels before the world say.
return {
  login = {
    server = "服务器", account = "账号", hint = "请输入账号", change = "更换", enter = "进 入 山 海", choose = "选择服务器", back = "返回",
    advice = "抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。",
    version = "版本 %s",
    no_account = "请先输入账号", connecting = "正在叩响山门……", resting = "此服正在维护，请另择一处", no_answer = "山门未应，请稍后再试", refused = "账号或密码有误",
    lost = "与山海的联系断了，请重新进入",
  },
  states = { smooth = "<color=#8fd0bd>流畅</color>", busy = "<color=#f0a35e>火爆</color>", rests = "<color=#9aa3ab>维护</color>" },
  roles = {
    title = "山 海 名 录", empty = "尚无角色\n点击下方“新建角色”，写下你的名字", level = "%d 级 · %s", leaving = "<color=#ffb98a>%s 后离去</color>",
    male = "少侠", female = "女侠", create = "新建角色", remove = "删除", recover = "挽留", back = "返回登录",
    ask = "真要与“%s”作别吗？\n十分钟内仍可挽留。", ask_again = "“%s”将立刻离去，\n此后再不能挽留。", yes = "作 别", no = "再想想", full = "名录已满",
  },
  create = {
    title = "新 的 名 字", name = "名字", hint = "二至七字", dice = "随缘", male = "少侠", female = "女侠", done = "落笔", cancel = "作罢",
    too_short = "名字至少两个字", taken = "此名不合适，或已有人用", waiting = "正在落笔……",
  },
}
