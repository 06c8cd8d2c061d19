namespace BrassKey.Game.Frame.Widgets;

/// <summary>Hears all that a finger does on content which a list scrolls.</summary>
public interface IEventSystemHelperPro : IDragHandler, IPointerClickHandler, IPointerUpHandler, IPointerDownHandler;
