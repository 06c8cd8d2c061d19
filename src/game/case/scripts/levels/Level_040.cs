using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Detective;
using BrassKey.Game.Case.Engine.Triggers;
using BrassKey.Game.Case.Scripts.Frame;
using BrassKey.Game.Case.Scripts.Talk;

namespace BrassKey.Game.Case.Scripts.Levels;

/// <summary>
/// Three hats: a rabbit under one of them, a cabinet that makes a detective invisible, and a trap door for those who are not.
/// </summary>
public sealed class Level_040 : CaseScript, IActionEvent<object[]>, IActionEvent<string[]>
{
    private const string maoziUpName = "maozi_up";
    private const string maoziDownName = "maozi_down";
    private const string zhentanLocationIcon = "location";
    private const string zhentanName = "zhentan";
    private const string TIP_MARK_GETINVISIBLE = "getinvisible";
    private const string TIP_MARK_NOINVISIBLE = "notinvisible";
    private const string NoteText = "040_note";

    private const float RABBIT_HIDE_DUA = 0.5f;
    private const float MAOZI_ROTATE_DUA = 0.7f;
    private const float MAOZI_MOVE_DUA = 0.4f;
    private const float MAOZI_MOVE_DECREASE = 0.035f;
    private const float MAOZI_MOVE_WAIT = 0.4f;
    private const float MAOZI_CLICK_FAIL_WAIT = 0.6f;
    private const float ZHENTAN_DIE_WAIT = 0.1f;
    private const float ZHENTAN_DIE_DUA = 3;
    private const float DIE_MOVE_Y = 300;
    private const float UpsideDown = 180;
    private const float locIconScale = 2.5f;

    private const int Places = 3;
    private const int totalChangeCount = 6;
    private const float maoziPosY = -72;
    private const float maoziPosOffsetY = 80;
    private const float FarScale = 0.34f;

    private static readonly Rgba Ink = Rgba.Parse("#61312D");

    private readonly float[] maoziPosXArr = [-323, 0, 323];

    /// <summary>The hats from left to right; the state of each is its place.</summary>
    private VoTrigger[] maoziList = [];

    /// <summary>The same hats on the table in the room, so that both pictures tell the same.</summary>
    [Group, Count(Places)] private SceneObject[] farHats = [];
    [Group, Count(Places)] private SceneObject[] nearHats = [];

    /// <summary>The places of the last swap, with the one between them when it was forced.</summary>
    private int[] preChangeIndexs = [];
    private int changeCount;
    private Sequence? game;

    /// <summary>Who hides, from which height he looks out, and under which hat.</summary>
    private (RectTransform Rabbit, float Height, VoTrigger Hat)? hidden;

    /// <summary>Its state is 1 while she is invisible.</summary>
    private VoTrigger? zhentanHideMark;

    private SceneObject Figure => Detective.Object.Find(zhentanName)!;

    public override void OnUpdate()
    {
        base.OnUpdate();
        foreach (var (far, near) in farHats.Zip(nearHats).OrderBy(pair => pair.Second.SiblingIndex))
        {
            far.Rect.AnchoredPosition = (near.Rect.AnchoredPosition - new Vector2(0, maoziPosY)) * FarScale;
            if (far.SiblingIndex != near.SiblingIndex) far.SiblingIndex = near.SiblingIndex;
        }
    }

    /// <summary>Whoever turned away from a game finds the rabbit looking out again, and every hat in its place.</summary>
    [Call("t5Init")]
    private void SetHats([Count(Places)] VoTrigger[] hats)
    {
        maoziList = hats;
        game?.Kill();
        if (hidden is var (rabbit, height, home))
        {
            rabbit.AnchoredPosition = rabbit.AnchoredPosition with { Y = height };
            Turn(lifted: false, hats);
            Turn(lifted: true, home);
            hidden = null;
        }

        for (var place = 0; place < Places; place++) hats[place].stateValue = place;
        UpdateMaoziData();
        LetTap(true);
    }

    [Call("t5BeginGame")]
    private void Hide(RectTransform rabbit, VoTrigger hat)
    {
        hidden = (rabbit, rabbit.AnchoredPosition.Y, hat);
        LetTap(false);
        game = Sequence.Create(hat.Object)
            .Append(rabbit.TweenY(-rabbit.Height, RABBIT_HIDE_DUA).SetEase(Ease.Flash))
            .Append(TurnOver(hat, maoziUpName).SetEase(Ease.Flash))
            .AppendCall(() => Shuffle(hat));
    }

    /// <summary>Shows what is under a hat and where the rabbit was, since nobody can follow a rabbit that was lost, and goes on with the game.</summary>
    [Call("t5ClickMaozi")]
    private void Reveal(VoTrigger hat)
    {
        LetTap(false);
        var home = hidden!.Value.Hat;
        game = Sequence.Create(hat.Object)
            .Append(TurnOver(hat, maoziDownName))
            .Join(TurnOver(home, maoziDownName))
            .AppendCall(() => Turn(lifted: true, hat, home))
            .AppendWait(MAOZI_CLICK_FAIL_WAIT)
            .Append(TurnOver(hat, maoziUpName).SetEase(Ease.Flash))
            .Join(TurnOver(home, maoziUpName).SetEase(Ease.Flash))
            .AppendCall(() => Shuffle(hat, home));
    }

    /// <summary>In a room she is seen from the side, as far as she can be seen.</summary>
    [Call("hideInit")]
    private void ShowFigure(VoTrigger hideMark)
    {
        zhentanHideMark = hideMark;
        Detective.ChangeColor(Rgba.White);
        UpdateZhentanSkin();
        if (Figure.Find(zhentanLocationIcon) is { } icon) icon.Active = false;
    }

    /// <summary>From above, in the dark, all of her is a gleam.</summary>
    /// <param name="gleam">What is seen of her while she can be seen.</param>
    /// <param name="hideMark">Tells whether she can.</param>
    /// <param name="left">What an interrupted fall left behind.</param>
    [Call("mazeInit")]
    private void ShowGleam(Sprite gleam, VoTrigger hideMark, [Count(2)] SceneObject[] left)
    {
        zhentanHideMark = hideMark;
        Detective.ChangeColor(Rgba.White.WithAlpha(0));
        (Figure.Find(zhentanLocationIcon) ?? MakeIcon(gleam)).Active = hideMark.stateValue == 0;
        Detective.Object.Active = true;
        foreach (var item in left) item.Active = false;
    }

    [Call("detectiveHide")]
    private void SwitchInvisible()
    {
        if (zhentanHideMark is not { } mark) return;
        mark.stateValue = mark.stateValue == 1 ? 0 : 1;
        var (reached, open) = mark.stateValue == 1 ? (TIP_MARK_GETINVISIBLE, TIP_MARK_NOINVISIBLE) : (TIP_MARK_NOINVISIBLE, TIP_MARK_GETINVISIBLE);
        adapter.TipMark(reached);
        adapter.RemoveTipMark(open);
        UpdateZhentanSkin();
    }

    /// <summary>She is gone at once. What she wore takes a moment longer.</summary>
    /// <param name="landed">Shown at the end; it has to let her walk again.</param>
    /// <param name="picture">Rises from where she stood, and fades.</param>
    /// <param name="cover">Lies over the room meanwhile.</param>
    [Call("zhentanDie")]
    private void Fall([Caller] VoTrigger landed, Image picture, SceneObject cover)
    {
        var figure = Detective.Object;
        adapter.SwitchPlayerMove(false, true);
        picture.Rect.WorldPosition = figure.Rect.ToWorld(new Vector2(0, figure.Rect.Height / 2));
        picture.Color = Rgba.White;
        figure.Active = false;
        cover.Active = true;
        Sequence.Create(cover)
            .AppendWait(ZHENTAN_DIE_WAIT)
            .AppendCall(() => picture.Object.Active = true)
            .Append(picture.Rect.TweenY(picture.Rect.AnchoredPosition.Y + DIE_MOVE_Y, ZHENTAN_DIE_DUA).SetEase(Ease.InQuad))
            .Join(picture.TweenAlpha(0, ZHENTAN_DIE_DUA).SetEase(Ease.InQuad))
            .AppendCall(() =>
            {
                // The player may have left by the map meanwhile, and even come back.
                if (!cover.ActiveInTree) return;
                landed.ShowItem();
                figure.Active = true;
                cover.Active = picture.Object.Active = false;
            });
    }

    [Call("xiaozhitiao")]
    private void WriteNote([Caller] VoTrigger sheet)
    {
        if (sheet.Object.Get<TextBlend>() is not { } note) return;
        note.Color = Ink;
        note.text = TalkLines.Text(NoteText);
        note.Rect.Height = note.preferredHeight;
    }

    private static RectTransform Look(VoTrigger hat, string name) => hat.Object.Find(name)!.Rect;

    private static Tween TurnOver(VoTrigger hat, string look) => Look(hat, look).TweenRotation(UpsideDown, MAOZI_ROTATE_DUA);

    private static void Turn(bool lifted, params VoTrigger[] hats)
    {
        foreach (var hat in hats)
        {
            var (up, down) = (Look(hat, maoziUpName), Look(hat, maoziDownName));
            up.Rotation = down.Rotation = 0;
            (up.Object.Active, down.Object.Active) = (lifted, !lifted);
        }
    }

    private void UpdateZhentanSkin() =>
        adapter.ChangeDetectiveSkin(zhentanHideMark!.stateValue == 1 ? DetectiveSkin.wutou : DetectiveSkin.normal);

    private SceneObject MakeIcon(Sprite gleam)
    {
        var icon = new SceneObject(zhentanLocationIcon, Figure).Add<Image>();
        icon.Sprite = gleam;
        icon.SetNativeSize();
        icon.Rect.Scale = new Vector2(locIconScale);
        return icon.Object;
    }

    private void LetTap(bool value)
    {
        foreach (var hat in maoziList) hat.ChangeRaycast(value);
    }

    private void UpdateMaoziData()
    {
        maoziList = [.. maoziList.OrderBy(hat => hat.stateValue)];
        for (var i = 0; i < maoziList.Length; i++) maoziList[i].Rect.AnchoredPosition = new Vector2(maoziPosXArr[i], maoziPosY);
    }

    /// <param name="lifted">The hats that are put down before all of them move.</param>
    private void Shuffle(params VoTrigger[] lifted)
    {
        Turn(lifted: false, lifted);
        (changeCount, preChangeIndexs) = (0, []);
        ChangeMaozi();
    }

    private void ChangeMaozi()
    {
        preChangeIndexs = T5GetRandomIndexs();
        var (left, right) = (preChangeIndexs[0], preChangeIndexs[^1]);
        var (under, over) = (maoziList[right], maoziList[left]);
        over.Object.ToBack();
        under.Object.ToFront();
        var seconds = MAOZI_MOVE_DUA - (MAOZI_MOVE_DECREASE * changeCount);
        game = Sequence.Create(over.Object);
        if (changeCount++ == 0) game.AppendWait(MAOZI_MOVE_WAIT);
        game.Append(Arc(over, right, maoziPosOffsetY, seconds)).Join(Arc(under, left, -maoziPosOffsetY, seconds)).AppendCall(() =>
        {
            (over.stateValue, under.stateValue) = (right, left);
            UpdateMaoziData();
            if (changeCount < totalChangeCount) ChangeMaozi();
            else LetTap(true);
        });
    }

    /// <summary>The way to another place, above or below the row.</summary>
    private Tween Arc(VoTrigger hat, int place, float height, float seconds)
    {
        var to = new Vector2(maoziPosXArr[place], maoziPosY);
        var middle = new Vector2((hat.Rect.AnchoredPosition.X + to.X) / 2, maoziPosY + height);
        return hat.Rect.TweenPath([middle, to], seconds, PathKind.CatmullRom).SetEase(Ease.Linear);
    }

    /// <summary>Two places, of which the outer ones are taken instead of the same pair twice.</summary>
    private int[] T5GetRandomIndexs()
    {
        var first = Dice.Current.Range(0, Places);
        int second;
        do second = Dice.Current.Range(0, Places);
        while (second == first);
        int[] drawn = [Math.Min(first, second), Math.Max(first, second)];
        return drawn.SequenceEqual(preChangeIndexs) ? [.. Enumerable.Range(0, Places)] : drawn;
    }
}
