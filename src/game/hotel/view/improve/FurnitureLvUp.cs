namespace BrassKey.Game.Hotel.View.Improve;

/// <summary>Offers to improve furniture for coins.</summary>
public sealed class FurnitureLvUp : MonoBase
{
    public BigNum costNum { get; set; }

    /// <summary>Hears the price when the player agrees to it.</summary>
    public Action<BigNum>? BtnClickCall { get; set; }

    [Authored] public ButtonPro lvUpBtn { get; set; } = null!;
    [Authored] public Label coinText { get; set; } = null!;

    public override void OnStart() => lvUpBtn.AddListener(() => BtnClickCall?.Invoke(costNum));

    public void InitDisplay() => coinText.Text = $"<sprite=0>{costNum}";
}
