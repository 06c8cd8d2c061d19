namespace BrassKey.Game.Hotel.View;

/// <summary>Lists on the main screen what guests ask for. It is empty while no guest lives in the hotel.</summary>
public sealed class DemandOptionView : MonoBase;
