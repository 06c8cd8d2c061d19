namespace BrassKey.Game.Hotel.View.Screen;

/// <summary>One of the components that make up the hotel's screen. Each hears its own messages, and finds the others through the panel.</summary>
public abstract class HotelPart : Component
{
    private HotelPanel? hotel;

    protected static UIPanelManager Panels => UIPanelManager._Instance;

    protected HotelPanel Hotel => hotel ??= Object.Need<HotelPanel>();
}
