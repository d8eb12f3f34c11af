/*
 * Fills a window with sixteen slots in rows of four and lets their things change places by drag
 * and drop. BuildBag makes the slots and keeps them in _slots, which also gives the number shown
 * when one is clicked. A drag involves two slots: the one it began on moves its picture along and
 * takes it back in OnEndDrag, while the one under the pointer swaps the contents in OnDrop.
 * Pictures thus stay with their slots, and only the names in Holds move.
 */
using System.Numerics;
using Engine;
using Engine.UI;
using Sample.Theme;

namespace Watched.UI;

// A bag whose things can be dragged from slot to slot.
public sealed partial class CanvasGalleryScene
{
    /// <summary>
    /// Kept row by row from the top left; Play relies on slot 0 holding the sword and slot 5 being
    /// empty.
    /// </summary>
    private readonly List<BagSlot> _slots = [];

    private void BuildBag(RectTransform window)
    {
        const int Columns = 4;
        const float Pitch = 82;
        string?[] things = ["icon-sword", "icon-gourd", "icon-jade", "icon-lotus", "icon-scroll", null, "icon-flame", "icon-coin", null, "icon-pouch", null, "icon-mountain", null, null, null, null];
        for (int i = 0; i < things.Length; i++)
        {
            // Slot 5 is in column 1 of row 1, so it stands at 26 + 82 = 108 across and 42 + 82 =
            // 124 down.
            var frame = ThemeControls.Picture(window, "slot", 26 + i % Columns * Pitch, 42 + i / Columns * Pitch, 74, 74);
            var slot = frame.Owner.AddComponent<BagSlot>();
            slot.Fill(things[i]);
            slot.Chosen = s => Say($"百宝囊：第 {_slots.IndexOf(s) + 1} 格");
            _slots.Add(slot);
        }

        ThemeControls.Picture(window, "divider", 56, 376, 260, 12);
        ThemeControls.Text(window, "负重 Load", 28, 394, 120, 24, 14, ThemeColors.GoldLight);
        ThemeControls.Text(window, "<color=#8fd0bd>62</color> / 100", 224, 394, 120, 24, 14, ThemeColors.TextLight, TextAlignment.MiddleRight);
        ThemeControls.Bar(window, "bar-gold", 26, 420, 320, 16, 0.62f);
        ThemeControls.Text(window, "双击整理，拖动换位", 26, 442, 320, 30, 13, ThemeColors.PaperDeep.WithAlpha(0.75f), TextAlignment.MiddleCenter);
    }

    /// <summary>A place in the bag; its thing can be dragged to another one.</summary>
    private sealed class BagSlot : Component, IPointerClickHandler, IBeginDragHandler, IDragHandler, IEndDragHandler, IDropHandler
    {
        private static readonly Vector2 s_middle = new(0.5f);
        private Image? _thing;

        /// <summary>
        /// Null means an empty slot.
        /// </summary>
        public string? Holds { get; private set; }
        public int Clicks { get; private set; }
        public int DoubleClicks { get; private set; }
        public Action<BagSlot>? Chosen;

        public void Fill(string? thing)
        {
            Holds = thing;
            // Made once, even for an empty slot, so that a later drop has a picture to show.
            _thing ??= MakeThing();
            _thing.Owner.SetActive(thing != null);
            if (thing != null)
                _thing.Sprite = ThemeSprites.Find(thing);
        }

        private Image MakeThing()
        {
            var image = ThemeControls.Picture(Transform, "icon-coin", 0, 0, 50, 50);
            image.RectTransform.Place(s_middle, Vector2.Zero, new Vector2(50));
            // The picture lets the pointer through to the slot. Otherwise it would lie under the
            // pointer during a drag and could catch the drop itself.
            image.RaycastTarget = false;
            return image;
        }

        public void OnPointerClick(PointerEvent? e)
        {
            Clicks++;
            if (e?.ClickCount == 2)
                DoubleClicks++;
            Chosen?.Invoke(this);
        }

        public void OnBeginDrag(PointerEvent? e)
        {
            // Above all other slots while it travels.
            if (Holds != null && _thing != null)
                _thing.Transform.SetParent(Transform.Parent, keepWorldPlace: true);
        }

        public void OnDrag(PointerEvent? e)
        {
            if (e != null && Holds != null && _thing!.RectTransform.TryGetWorldPoint(e.Position, e.PressCamera, out var place))
                _thing.Transform.Position = place;
        }

        public void OnEndDrag(PointerEvent? e)
        {
            // Holds is not asked here, unlike in the other drag steps: a drop may have emptied
            // this slot already, and its picture must come home all the same.
            if (_thing == null)
                return;
            _thing.Transform.SetParent(Transform, keepWorldPlace: false);
            _thing.RectTransform.Place(s_middle, Vector2.Zero, new Vector2(50));
        }

        public void OnDrop(PointerEvent? e)
        {
            // Things that are not slots, and a slot dropped on itself, change nothing.
            if (e?.Dragged?.GetComponent<BagSlot>() is not { } from || from == this)
                return;
            // Kept aside because Fill overwrites Holds. With the sword dropped on an empty slot,
            // this is null, so the sword's old slot ends up empty.
            string? thing = Holds;
            Fill(from.Holds);
            from.Fill(thing);
        }
    }
}
