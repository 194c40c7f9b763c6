using KModules.Logger;

namespace Tumbloo;

public static partial class Helper
{
    public static class GUI
    {
        /// <summary>The number of a currency's sign among the small pictures in texts.</summary>
        public static int CurrencyTypeToSpriteIndex(CurrencyType currencyType)
        {
            switch (currencyType)
            {
                case CurrencyType.Soft: return 0;
                case CurrencyType.Hard: return 1;
                case CurrencyType.BattlePoint: return 9;
                default:
                    KDebug.LogWarning("An unknown currency type");
                    return 0;
            }
        }
    }
}
