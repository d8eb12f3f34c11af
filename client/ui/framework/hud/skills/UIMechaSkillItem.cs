/*
 * Derives the look of the button from its skill slot and the player's mecha state. Refresh decides
 * whether it is visible and binds the slot to the inner skill button, updateSkillTimeImage draws
 * the time left, and updateMechaEffect switches icons and markers. UpdateAll keeps this order
 * because the last two do nothing on an object that Refresh has hidden. It runs on enabling and in
 * every third frame.
 */
using Engine.UI;

namespace Client.UI;

/// <summary>The button that turns the player into a mecha, and shows how long that lasts. It contains a skill button.</summary>
public sealed class UIMechaSkillItem : Component
{
    public const int MECHA_BIANSHEN_SLOT = 200;

    private const int FramesBetweenUpdates = 3;

    private UISkillBarItem? m_SkillBarItem;
    private Image? m_SkillTimeImage;
    private SceneObject? m_FightUseObj;
    private SceneObject? m_WingUseObj;
    private SceneObject? m_SkillItemRoot;
    private SceneObject? m_BeforeBianshenIconObj1, m_BeforeBianshenIconObj2;
    private SceneObject? m_AfterBianshenIconObj1, m_AfterBianshenIconObj2;
    private SkillSlot? m_SkillData;

    public int m_SlotId { get; private set; }

    private static UserEntity? User => EntityManager.GetInstance().userEntity;

    public void SetSkillData(int slotId, SkillSlot? skillData)
    {
        m_SlotId = slotId;
        m_SkillData = skillData;
        Refresh();
    }

    public void Refresh()
    {
        // A mecha keeps the button even without a slot, so that the remaining time stays visible;
        // the inner button is then bound to null.
        bool isShown = m_SkillData != null || User?.IsMechaState() == true;
        Owner.SetActive(isShown);
        if (isShown)
            m_SkillBarItem?.Bind(m_SkillData);
    }

    public void updateSkillTimeImage()
    {
        if (!Owner.ActiveSelf || m_SkillTimeImage == null)
            return;
        // Converts milliseconds to seconds, so 30000 becomes 30. Without a user or mecha data it
        // is 0, and the image is emptied.
        float whole = (User?.GetPBEntityMecha()?.bianshen_all_time ?? 0) / 1000f;
        m_SkillTimeImage.Owner.SetActive(true);
        // A positive whole proves that there is a user. With 12 of 30 seconds left the fill is
        // 0.4, and a passed end time gives 0.
        m_SkillTimeImage.FillAmount = whole > 0 ? MathF.Max((float)(User!.GetMechaBianshenEndTime() - Time.Now), 0) / whole : 0;
    }

    public void updateMechaEffect()
    {
        if (!Owner.ActiveSelf)
            return;
        bool isMecha = User?.IsMechaState() == true;
        bool isCooling = m_SkillData?.IsCD() == true;
        // Without a slot the skill is neither cooling nor ready, so both use markers stay off.
        bool isReady = m_SkillData != null && !isCooling;
        m_FightUseObj?.SetActive(isReady && !isMecha && User?.IsReallyFighting() == true);
        m_WingUseObj?.SetActive(isReady && isMecha);
        // The skill button gives way only while a mecha's skill cools down; the time image lies
        // outside this root and remains.
        m_SkillItemRoot?.SetActive(!(isCooling && isMecha));
        m_BeforeBianshenIconObj1?.SetActive(!isMecha);
        m_BeforeBianshenIconObj2?.SetActive(!isMecha);
        m_AfterBianshenIconObj1?.SetActive(isMecha);
        m_AfterBianshenIconObj2?.SetActive(isMecha);
    }

    public void OnInitItem()
    {
        m_SkillBarItem = this.PartWith<UISkillBarItem>("skill_root/skill_item");
        m_SkillTimeImage = this.Part<Image>("skill_time_image");
        m_FightUseObj = this.Part("fight_use");
        m_WingUseObj = this.Part("wing_use");
        m_SkillItemRoot = this.Part("skill_root");
        // Each state has two icons, one inside the skill root and one in the background, so the
        // latter still shows the state when the root is hidden.
        m_BeforeBianshenIconObj1 = this.Part("skill_root/skill_item/Button/skill_mask/before_bianshen_icon");
        m_BeforeBianshenIconObj2 = this.Part("bg/before_bianshen_icon");
        m_AfterBianshenIconObj1 = this.Part("skill_root/skill_item/Button/skill_mask/after_bianshen_icon");
        m_AfterBianshenIconObj2 = this.Part("bg/after_bianshen_icon");
    }

    protected override void OnCreated() => OnInitItem();

    protected override void OnEnabled() => UpdateAll();

    protected override void OnUpdate()
    {
        if (Time.Frame % FramesBetweenUpdates == 0)
            UpdateAll();
    }

    private void UpdateAll()
    {
        Refresh();
        updateSkillTimeImage();
        updateMechaEffect();
    }
}
