namespace BrassKey.Game.Frame.Tutorial;

/// <content>How the steps of the lessons light what they are about.</content>
public sealed partial class TutorialPanel
{
    /// <summary>How round the corners of a large hole are.</summary>
    private const float Corner = 60;

    private static void NoMask(TutorialPanel panel, LessonThings things) => panel.hollowMask.Object.Active = false;

    /// <summary>Lets the player touch one thing and darkens nothing.</summary>
    private static void TapOnly(TutorialPanel panel, LessonThings things)
    {
        panel.ClearMask(things.First);
        panel.Tap(things.First);
    }

    /// <summary>Lets the player touch a price.</summary>
    private static void ShowPrice(TutorialPanel panel, LessonThings things)
    {
        panel.ClearMask(things.First);
        panel.TapBesidePrice(things.First);
    }

    /// <summary>Lights a room, in the middle of which something is to be touched.</summary>
    private static void ShowRoom(TutorialPanel panel, LessonThings things) =>
        panel.ShowArea(things.Second, things.First, new Vector2(440, 180));

    /// <summary>Lights a room with a sign that is to be touched.</summary>
    private static void ShowSign(TutorialPanel panel, LessonThings things)
    {
        ShowRoom(panel, things);
        panel.TapBesidePrice(things.Second);
    }

    private void ShowArea(RectTransform target, RectTransform area, Vector2 corner)
    {
        Spotlight(target, area.WorldPosition, 100 * HotelScale, corner * HotelScale);
        Tap(target);
    }

    private void Block()
    {
        ClearMask(null);
        Silence();
    }

    private void ShowButton(RectTransform button)
    {
        Spotlight(button, 80, ButtonCorner);
        Tap(button);
    }

    private void ShowTip(RectTransform spot)
    {
        Spotlight(spot, 100, new Vector2(40));
        ClearMask(spot);
        Tap(spot);
        Silence();
    }

    /// <summary>Drags each thing of a row in turn: which one it has to be is for the player to find.</summary>
    private static void ShowDrag(TutorialPanel panel, LessonThings things)
    {
        NoMask(panel, things);
        panel.TutorialHandCtrl.Play([.. things.First.Object.Children.Select(thing => thing.Rect.WorldPosition)], things.Second.WorldPosition);
    }

    /// <summary>Taps a button, and leaves the player free to think again first.</summary>
    private static void OfferButton(TutorialPanel panel, LessonThings things)
    {
        NoMask(panel, things);
        panel.Tap(things.First);
        panel.Silence();
    }

    /// <summary>Lights a whole row of persons or clues: which one to choose is for the player to find.</summary>
    private static void ShowRow(TutorialPanel panel, LessonThings things)
    {
        var row = things.First;
        panel.Spotlight(row, row.ToWorld((row.LocalMin + row.LocalMax) / 2), Corner, (row.Size / 2) - new Vector2(Corner));
    }

    private void ShowOption(RectTransform option)
    {
        Spotlight(option, option.WorldPosition - new Vector2(0, option.Height / 2), 100, option.Size * 0.4f);
        Tap(option, option.Size * new Vector2(0.3f, -0.5f));
    }

    private void ShowReply(RectTransform reply)
    {
        Spotlight(reply, 30, reply.Size / 2);
        Tap(reply, reply.Size * new Vector2(0.33f, -0.25f));
    }

    private void ShowWish(RectTransform guest, RectTransform wish)
    {
        var middle = new Vector2(UIPanelManager._Instance.FixRectWithHotel(100), UIPanelManager._Instance.FixRectWithHotel(130));
        Spotlight(wish, guest.WorldPosition + middle, 100 * HotelScale, new Vector2(100 * HotelScale));
        Tap(wish);
    }

    /// <summary>Lights something of the hotel that is to be touched.</summary>
    private void ShowInHotel(RectTransform target, float radius, float corner = 0)
    {
        Spotlight(target, radius * HotelScale, new Vector2(corner * HotelScale));
        Tap(target);
    }

    private void ShowPublicity(RectTransform target)
    {
        var middle = new Vector2(0, 80);
        Spotlight(target, 140);
        hollowMask.SetTarget(hollowMask.origin + middle, 140, 55);
        Tap(target, middle);
    }

    private void LiftBubble(float height) =>
        tutorialText.Rect.WorldPosition = tutorialText.Rect.WorldPosition with { Y = height };
}
