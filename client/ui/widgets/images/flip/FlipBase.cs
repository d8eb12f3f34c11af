using System.Numerics;
using Engine.UI;

namespace Client.UI;

/// <summary>One character of a split-flap display: a stack of cards, one for each symbol. It can only flip forward.</summary>
public sealed class FlipBase : Component
{
    private const float Upright = 360;
    private const float Folded = 180;
    private const float ShadowFrames = 30;
    private const string CardPrefix = "Countdown_";

    private static readonly string[] s_Digits = ["0", "1", "2", "3", "4", "5", "6", "7", "8", "9"];

    /// <summary>The symbols on the cards, in the order in which they appear.</summary>
    [Authored] public string[] contentText = [];

    /// <summary>The card that is copied for each symbol. It has the halves "Up" and "Down", each with a "Text" and a "Shadow".</summary>
    [Authored] public SceneObject? cardTemplate;

    /// <summary>The angle at which the next card is drawn in front of the present one.</summary>
    [Authored] public float changeOrderAngle = 270;

    /// <summary>Degrees per second.</summary>
    [Authored] public float flipNormalSpeed = 200;
    [Authored] public float flipFastSpeed = 600;
    [Authored] public bool isNormalSpeed = true;

    /// <summary>How many cards are flipped one after another.</summary>
    [Authored] public int autoCountDownTimes;

    private Card[]? numberObjects;
    private int currentCountDownTime;
    private int currentNumber;
    private bool isCountDown;
    private float currentAngle;
    private float shadowAlpha;

    private sealed record Card(Transform Root, Transform? Up, Transform? Down, Image? UpShadow, Image? DownShadow);

    // Created on first use, because scripts also set displays that have never been shown.
    private Card[] Cards => numberObjects ??= MakeCards();

    private Card Next => Cards[(currentNumber + 1) % Cards.Length];

    public int GetCurrentNumberIndex() => currentNumber;

    public string GetCurrentText() => contentText.ElementAtOrDefault(currentNumber) ?? "";

    /// <summary>Shows the first two digits of a number. Either display may be missing.</summary>
    public static void ShowNumber(FlipBase? high, FlipBase? low, int number, bool isForce = false, bool isLowFast = false)
    {
        while (number > 99)
            number /= 10;
        high.OrNull()?.SetCountText(s_Digits[number / 10], isForce, isFastSpeed: false);
        low.OrNull()?.SetCountText(s_Digits[number % 10], isForce, isLowFast);
    }

    public void StartCountDown()
    {
        if (isCountDown || Cards.Length == 0)
            return;
        (isCountDown, currentAngle, shadowAlpha) = (true, Upright, 0);
        Turn(Upright, Folded);
    }

    public void SetCountText(string text, bool isForce, bool isFastSpeed)
    {
        if (isForce)
            ForceToCountText(text);
        else
            ChangeToCountText(text, isFastSpeed);
    }

    public void ForceToCountText(string text)
    {
        int index = Array.IndexOf(contentText, text);
        if (index < 0 || Cards.Length == 0)
            return;
        while (isCountDown || currentNumber != index)
            EndFlip();
    }

    public void ChangeToCountText(string text, bool isFastSpeed) => ChangeToCountIndex(Array.IndexOf(contentText, text), isFastSpeed);

    /// <summary>If a card is just being flipped, that flip counts as the first step.</summary>
    public void ChangeToCountIndex(int index, bool isFastSpeed)
    {
        if (index < 0 || index >= Cards.Length || index == currentNumber && !isCountDown)
            return;
        isNormalSpeed = !isFastSpeed;

        // The card that is flipped away at this moment appears again only after a whole round.
        autoCountDownTimes = YuloMath.RepeatIndex(index - currentNumber - 1, Cards.Length) + 1;
        currentCountDownTime = 0;
        StartCountDown();
    }

    protected override void OnCreated()
    {
        bool isUnused = numberObjects == null;
        if (Cards.Length == 0 || !isUnused || autoCountDownTimes < 1)
            return;
        currentCountDownTime = 1;
        StartCountDown();
    }

    protected override void OnUpdate()
    {
        if (!isCountDown)
            return;

        currentAngle -= (isNormalSpeed ? flipNormalSpeed : flipFastSpeed) * Time.Delta;
        if (currentAngle < changeOrderAngle)
            Next.Root.SetAsLastSibling();
        if (currentAngle > Folded)
        {
            Turn(currentAngle, currentAngle - Folded);
            Shade(++shadowAlpha / ShadowFrames);
            return;
        }

        EndFlip();
        if (++currentCountDownTime < autoCountDownTimes)
            StartCountDown();
        else if (autoCountDownTimes > 0)
            isNormalSpeed = true;
    }

    private void EndFlip()
    {
        isCountDown = false;
        Shade(0);
        Turn(0, 0);
        Cards[currentNumber].Root.SetAsFirstSibling();
        currentNumber = (currentNumber + 1) % Cards.Length;
    }

    private void Turn(float upperHalf, float nextLowerHalf)
    {
        Cards[currentNumber].Up?.LocalRotation = Rotations.About(Vector3.UnitX, upperHalf);
        Next.Down?.LocalRotation = Rotations.About(Vector3.UnitX, nextLowerHalf);
    }

    private void Shade(float alpha)
    {
        Cards[currentNumber].UpShadow?.Color = Color.White.WithAlpha(alpha);
        Cards[currentNumber].DownShadow?.Color = Color.White.WithAlpha(alpha);
    }

    private Card[] MakeCards()
    {
        if (!cardTemplate.IsAlive())
            return [];

        // If this display was copied from one in use, the copy contains that one's cards.
        for (int i = Transform.ChildCount - 1; i >= 0; i--)
            if (Transform.GetChild(i).Owner is var old && old != cardTemplate && old.Name.StartsWith(CardPrefix, StringComparison.Ordinal))
                old.Destroy();

        // Created in reverse order, so that the first card is drawn in front.
        var cards = new Card[contentText.Length];
        for (int i = cards.Length - 1; i >= 0; i--)
        {
            var card = cardTemplate.Copy(Transform).Transform;
            card.Owner.Name = CardPrefix + contentText[i];
            card.ResetLocal();
            card.Owner.SetActive(true);
            card.Find("Up/Text")?.GetComponent<Label>()?.Text = contentText[i];
            card.Find("Down/Text")?.GetComponent<Label>()?.Text = contentText[i];
            cards[i] = new Card(
                card, card.Find("Up"), card.Find("Down"), card.Find("Up/Shadow")?.GetComponent<Image>(), card.Find("Down/Shadow")?.GetComponent<Image>());
        }
        return cards;
    }
}
