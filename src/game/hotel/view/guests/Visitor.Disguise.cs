/*
 * Counts taps on a disguised guest and swaps his figure for the real one in a puff of smoke.
 * Outside the tutorial, a tap short of the full count halts him for a while; the last one ends the
 * tapping and tells the hotel panel. The disguise itself stays on until StepCall reaches
 * showRealStep and the smoke animation raises its first event.
 */
namespace BrassKey.Game.Hotel.View.Guests;

/// <content>The disguise in which guests come. It falls when the player has tapped often enough, or on the way in.</content>
public sealed partial class Visitor
{
    private const float PROGRESS_WIDTH = 160;
    private const string SMOG_ANIM_NAME = "huanzhuang2";

    private bool m_isUnknown;
    private int totalClickCount;
    private Tween? unknownPause;
    private bool isTutorialMode;

    /// <summary>The player is being shown how guests are tapped in: he stands still until they are.</summary>
    public void EnterTutorialMode() => isTutorialMode = true;

    protected override void Awake()
    {
        base.Awake();
        button.AddListener(OnVisitorClick);
    }

    /// <summary>
    /// This clears the tutorial mode too, so EnterTutorialMode has to be called after Init.
    /// </summary>
    private void InitDisguise(bool isUnknown, bool canClick)
    {
        (m_isUnknown, totalClickCount, isTutorialMode) = (isUnknown, 0, false);
        // A wait left from the last guest would call Tell after Init has set visitorCommand to
        // null.
        unknownPause?.Kill();
        progressBar.Active = false;
        progressRect.Width = 0;
        SetCanClick(canClick);
    }

    private void SetCanClick(bool value) => button.Interactable = button.Object.Touchable = value;

    private void OnVisitorClick()
    {
        if (!m_isUnknown || visitorCommand is null) return;
        totalClickCount++;
        progressBar.Active = true;
        progressRect.Width = PROGRESS_WIDTH * totalClickCount / HotelCommon.UNKNOWN_VISITOR_CLICK_COUNT;
        if (totalClickCount >= HotelCommon.UNKNOWN_VISITOR_CLICK_COUNT)
        {
            if (isTutorialMode) UIPanelManager._Instance.Notification(UICommon.MAIN_PANEL, MainPanelMessage.VisitorTapped);
            isTutorialMode = false;
            progressBar.Active = false;
            SetCanClick(false);
            UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.VisitorTapped, this);
        }
        else if (!isTutorialMode)
        {
            Tell(VisitorAnimationState.pause);
            // Set after Tell, because Invoke kills unknownPause; so a further tap starts the wait
            // anew. Afterwards he goes straight to the end of his path.
            unknownPause = Tween.Wait(Object, HotelCommon.UNKNOWN_VISITOR_PAUSE_TIME, () => Tell(VisitorAnimationState.idle_go_on));
        }
    }

    private void Tell(VisitorAnimationState state)
    {
        visitorCommand!.animationState = state;
        Invoke(visitorCommand);
    }

    private void DisplayRealSkeletonAndWalk()
    {
        if (!m_isUnknown) return;
        smogSk.Object.Active = true;
        smogSk.Reinitialise();
        smogSk.Puppet.Happened += SmogOnEvent;
        smogSk.Puppet.Play(SMOG_ANIM_NAME, loop: false);
    }

    private void SmogOnEvent(string name)
    {
        smogSk.Puppet.Happened -= SmogOnEvent;
        m_isUnknown = false;
        // Dress forgets the last motion, so Show starts the walk on the new puppet even if he was
        // walking already.
        Dress(HotelManagers.I.HotelResources.GetVisitorSkeletonAsset(displayData.aniName!));
        Show(HotelCommon.VISITOR_ACTION_WALK);
        UIPanelManager._Instance.Notification(UICommon.HOTEL_PANEL, HotelPanelMessage.VisitorRevealed, this);
    }
}
