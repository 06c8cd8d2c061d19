using BrassKey.Game.Case.Engine.Control;
using BrassKey.Game.Case.Engine.Shared;

namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>The head of a person who was just noted down, on its way into the file.</summary>
public sealed class SuspectOptionCtrl : MonoBase
{
    private const float MAX_SIZE = 268;
    private const float END_SCALE = 0.12f;
    private const float Duration = 0.5f;

    private PictureFrame? picture;

    /// <summary>Holds the head.</summary>
    [Authored] public Image detailImg { get; set; } = null!;

    /// <param name="lvKey">The case.</param>
    /// <param name="command">The person; its action runs on arrival.</param>
    /// <param name="btnTran">The file's button.</param>
    /// <param name="ctrlTran">Where the flight begins.</param>
    public void Init(string lvKey, PckItemCommand command, RectTransform btnTran, RectTransform ctrlTran)
    {
        Object.Active = true;
        Object.KillTweens();
        Object.ToFront();
        Rect.WorldPosition = ctrlTran.WorldPosition;
        Rect.Scale = Vector2.One;
        Rect.TweenWorld(btnTran.WorldPosition, Duration).SetEase(Ease.Flash);
        Rect.TweenScale(END_SCALE, Duration).SetEase(Ease.Flash).OnComplete(() =>
        {
            Object.Active = false;
            command.animationCallBack?.Invoke();
        });
        picture ??= new PictureFrame(detailImg.Object, MAX_SIZE);
        picture.Show(PictureAddress.CloseUp(lvKey, command.tag!));
    }
}
