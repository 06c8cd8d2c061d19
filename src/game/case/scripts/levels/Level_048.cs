using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>Who Looks Up?: a sign drawn on four nails in one stroke, an album, and a door that knows the house by its heads.</summary>
public sealed class Level_048 : CaseScript, IActionEvent<object[]>, IActionEvent<string[]>
{
    private const int NoPoint = -1;

    /// <summary>How near to a nail's middle a finger that draws has to pass.</summary>
    private const float NailReach = 60;

    /// <summary>Who looks up in the album, page by page: Benno, Kolb, Marga, Nilo.</summary>
    private static readonly int[] CorrectPwd = [2, 4, 3, 5];

    /// <summary>The points that each line joins, the smaller one first.</summary>
    private static readonly (int From, int To)[] Lines = [(0, 1), (1, 2), (0, 2), (0, 3)];

    private readonly int[] win_pwd = new int[CorrectPwd.Length];
    private int lineGanmelastClickIndex = NoPoint;

    /// <summary>The points of the sign.</summary>
    [Group, Count(4)] private VoTrigger[] nails = [];

    /// <summary>The wheels as they are seen from the room.</summary>
    [Group, Count(4)] private Image[] farHeads = [];

    /// <summary>The sign can be drawn as well: a finger touches each nail that it passes.</summary>
    public override void OnDrag(PointerEvent eventData)
    {
        base.OnDrag(eventData);
        var passed = Array.FindIndex(nails, nail => Vector2.Distance(nail.Rect.WorldPosition, eventData.Position) < NailReach);
        if (passed == NoPoint || passed == lineGanmelastClickIndex) return;
        if (nails[passed] is not { Object.ActiveInTree: true, thisGraphic.Touch: true } nail) return;
        nail.CheckAction_PressDown();
        nail.CheckAction_PressUp();
    }

    /// <param name="turned">Shown, so that it asks whether the heads are right.</param>
    /// <param name="number">Which wheel it is, from the left.</param>
    /// <param name="wheel">Its heads.</param>
    /// <param name="counter">Its state tells the scene which one shows.</param>
    [Call("pwd_change")]
    private void TurnWheel([Caller] VoTrigger turned, int number, SceneObject wheel, VoTrigger counter)
    {
        if (number < 0 || number >= win_pwd.Length || wheel.Children.Count == 0) return;
        win_pwd[number] = (win_pwd[number] + (Pull.Down < 0 ? wheel.Children.Count - 1 : 1)) % wheel.Children.Count;
        counter.stateValue = win_pwd[number];
        ShowHead(number, wheel);
        turned.ShowItem();
    }

    [Call("pwd_clear")]
    private void ClearWheels([Count(4)] SceneObject[] wheels)
    {
        Array.Clear(win_pwd);
        for (var i = 0; i < wheels.Length; i++) ShowHead(i, wheels[i]);
    }

    [Call("check_pwd")]
    private void CheckWheels([Caller] VoTrigger solved)
    {
        if (win_pwd.SequenceEqual(CorrectPwd)) solved.ShowItem();
    }

    /// <summary>Goes on from the page that lies open, which may be that of a saved game.</summary>
    /// <param name="forward">0 leafs back.</param>
    [Call("check_photo")]
    private void TurnPage(int forward, SceneObject photos)
    {
        var count = photos.Children.Count;
        if (count == 0) return;
        var curIndexPhoto = Math.Max(0, photos.Children.ToList().FindIndex(photo => photo.Active));
        ShowOnly(photos, (curIndexPhoto + (forward == 0 ? count - 1 : 1)) % count);
    }

    [Call("update_forward")]
    private void Face(SceneObject figure, SceneObject goal) =>
        figure.Rect.Scale = new Vector2(goal.Rect.WorldPosition.X > figure.Rect.WorldPosition.X ? 1 : -1, 1);

    /// <summary>A way that no line takes wipes the drawing off; it goes on from the point that was touched.</summary>
    [Call("line_game")]
    private void DrawLine([Caller] VoTrigger solved, int point, SceneObject lines)
    {
        var last = lineGanmelastClickIndex;
        lineGanmelastClickIndex = point;
        if (last == NoPoint || last == point) return;
        var drawn = Array.IndexOf(Lines, (Math.Min(last, point), Math.Max(last, point)));
        if (drawn >= 0) lines.Children[drawn].Active = true;
        else foreach (var line in lines.Children) line.Active = false;
        if (lines.Children.All(line => line.Active)) solved.ShowItem();
    }

    [Call("zhentanBox")]
    private void SizeDetective() => SizeDetective(new(80, 40), new(0, 10));

    private void ShowHead(int number, SceneObject wheel)
    {
        ShowOnly(wheel, win_pwd[number]);
        farHeads[number].Sprite = wheel.Children[win_pwd[number]].Need<Image>().Sprite;
    }

    private static void ShowOnly(SceneObject container, int shown)
    {
        for (var i = 0; i < container.Children.Count; i++) container.Children[i].Active = i == shown;
    }
}
