namespace BrassKey.Game.Case.Screens.Deduction;

/// <summary>A person of a murder case.</summary>
public sealed class InterrogateAssetData
{
    public string key = "";
}
