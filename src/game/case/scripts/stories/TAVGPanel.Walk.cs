using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Scripts.Stories;

/// <content>
/// The way through the story. One routine walks it from reply to reply, so that stopping this routine stops the story.
/// </content>
public sealed partial class TAVGPanel
{
    /// <summary>Seconds between two notes, and before replies.</summary>
    private const float NotePause = 0.3f;

    /// <summary>Seconds for somebody's last words, before the seal falls on them. The player's own are known.</summary>
    private const float LastPause = 1.6f;
    private const float ScrollTime = 0.2f;
    private const float FlyTime = 0.3f;

    /// <summary>Seconds for which a note that has arrived covers the one below it.</summary>
    private const float CoverTime = 0.1f;

    /// <summary>Less than this part of the list's way counts as its end.</summary>
    private const float ListEnd = 0.001f;

    /// <summary>Where notes wait that aren't needed.</summary>
    [Authored] private RectTransform tempTran { get; set; } = null!;
    [Authored] private ScrollRectPro ScrollRect { get; set; } = null!;
    [Authored] private LayoutGroup layout { get; set; } = null!;
    [Authored] private Template dialogTemplate { get; set; } = null!;

    private readonly List<TAVGDialog> dialogList = [];
    private ObjPool<TAVGDialog>? dialogPool;

    /// <summary>The note that is seen flying in; the real one shows when it has arrived.</summary>
    private TAVGDialog? animDialog;
    private Tween? scrollContentTweener;
    private Routine? walk;
    private int curNodeID;

    private TAVGNode curNode => nodesDic[curNodeID];

    private void Walk(float delay) => walk = StartRoutine(Steps(delay));

    private IEnumerator<Wait> Steps(float delay)
    {
        var isAnswered = false;
        for (; curNodeID >= 0; curNodeID = curNode.nextID[0], delay = NotePause)
        {
            var node = curNode;
            isAnswered = IsOther(node.roleID);
            if (node.contentsType != TAVGCommon.CONTENTS_NONE)
            {
                yield return Wait.Seconds(delay);
                foreach (var wait in ShowDialog(node)) yield return wait;
                if (node.nextID.Count == 1 && IsOther(nodesDic[node.nextID[0]].roleID)) continue;
            }

            foreach (var wait in ShowReply(node.nextID)) yield return wait;
            yield break;
        }

        if (curNode.roleID == TAVGCommon.SUCCESS_CODE) Complete();
        else Fail();
        if (isAnswered) yield return Wait.Seconds(LastPause);
        // It would lie over a pause or a large picture, and leave them behind it.
        while (Panels.IsPopupOpen) yield return Wait.Frame;
        Panels.ShowPanel(UICommon.TAVG_FINISH_PANEL, curNode, roleSp);
    }

    private IEnumerable<Wait> ShowDialog(TAVGNode node)
    {
        dialogPool ??= new ObjPool<TAVGDialog>(dialogTemplate.Create());
        var dialog = dialogPool.PopOne();
        dialog.Object.Name = $"Dialog_{node.ID}";
        dialog.Object.SetParent(layout.Object, keepPlace: false);
        Fill(dialog, node);
        dialogList.Add(dialog);
        if (RepairContent()) yield return Wait.Seconds(ScrollTime);

        var isOwn = !IsOther(node.roleID);
        var flying = FlyingNote();
        Fill(flying, node);
        var place = dialog.Rect.WorldPosition;
        var view = ScrollRect.Rect.Size / 2;
        flying.Rect.WorldPosition = place - (isOwn ? new Vector2(0, view.Y) : new Vector2(view.X, 0));
        flying.Object.TweenAlpha(1, FlyTime);
        flying.Rect.TweenWorld(place, FlyTime);
        AudioManager.PlayOnce(DecodeResources.GetAudioClip(isOwn ? "sfx_send_msg" : "sfx_receive_msg"), AudioType.decode);
        yield return Wait.Seconds(FlyTime);
        dialog.Object.Alpha = 1;
        yield return Wait.Seconds(CoverTime);
        flying.Object.Alpha = 0;
    }

    private TAVGDialog FlyingNote()
    {
        if (!animDialog.Gone()) return animDialog;
        var made = dialogTemplate.Create(layout.Object);
        made.Name = "Anim_Dialog";
        made.Add<LayoutIgnore>();
        // Its picture is touched through it, in the note below.
        made.Touchable = false;
        return animDialog = made.Need<TAVGDialog>();
    }

    private void Fill(TAVGDialog dialog, TAVGNode node)
    {
        var head = IsOther(node.roleID) ? TAVGManager.I.GetHead(CurData.headPair[node.roleID]) : SkinStoreResources.GetCurSkinLevelHeadSprite();
        dialog.Show(Rect.Width, node, !IsOther(node.roleID), head, GetCharacterName(node.roleID));
    }

    /// <summary>Makes room for the newest note and brings the list to its end.</summary>
    /// <returns>Whether the list is on its way there.</returns>
    private bool RepairContent()
    {
        var height = layout.Padding.Height + (layout.Spacing.Y * (dialogList.Count - 1)) + dialogList.Sum(dialog => dialog.GetHeight());
        layout.Rect.Height = Math.Max(height, ScrollRect.Rect.Height);
        layout.Rebuild();
        ScrollRect.StopMoving();
        scrollContentTweener?.Kill();
        if (height <= ScrollRect.Rect.Height || ScrollRect.VerticalPosition <= ListEnd)
        {
            ScrollRect.VerticalPosition = 0;
            return false;
        }

        scrollContentTweener = Tween.Value(Object, ScrollRect.VerticalPosition, 0, ScrollTime, place => ScrollRect.VerticalPosition = place)
            .SetEase(Ease.OutQuart);
        return true;
    }

    private void ClearList()
    {
        foreach (var dialog in dialogList)
        {
            dialog.Object.SetParent(tempTran.Object, keepPlace: false);
            dialogPool!.PushOne(dialog);
        }

        dialogList.Clear();
        scrollContentTweener?.Kill();
        if (animDialog.Gone()) return;
        animDialog.Object.KillTweens();
        animDialog.Object.Alpha = 0;
    }
}
