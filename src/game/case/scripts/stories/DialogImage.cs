namespace BrassKey.Game.Case.Scripts.Stories;

/// <summary>A picture that can be tapped.</summary>
public sealed class DialogImage : Image, IPointerClickHandler
{
    public Action? onClick { get; set; }

    public void OnPointerClick(PointerEvent pointer) => onClick?.Invoke();
}
